import {View} from 'react-native';
import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {CLASSROOM_RECORD_TEACHER_TYPE} from '@/constants/lessons';
import {useText} from '@/localization/catalogue';
import {ReplayTile} from '../../components/replays/ReplayTile';
import {useReplays} from '../../components/replays/useReplays';

/** The classes of a lesson that can be watched again. */
export function ReviewSection({lessonId}: {lessonId: number}) {
  const {strengthen, application, reinforcement} = useText().lesson;
  const replays = useReplays(lessonId);
  if (replays.length === 0) return null;
  return (
    <>
      <SectionHeading isInLesson title={strengthen} />
      <View style={styles.replays}>
        {replays.map(replay => (
          <View key={replay.videoIndex} style={styles.replay}>
            <ReplayTile
              replay={replay}
              name={replay.teacherType === CLASSROOM_RECORD_TEACHER_TYPE.chinese ? application : reinforcement}
            />
          </View>
        ))}
      </View>
    </>
  );
}

const styles = createStyle({
  replays: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 16},
  replay: {width: 160},
});
