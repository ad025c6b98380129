import {View} from 'react-native';
import {useOwnOverlay} from '@/app/components/kit/overlay/useOwnOverlay';
import {showOverlay} from '@/app/components/kit/overlay/showOverlay';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {SIDEWAYS, VideoPlayer} from '@/app/components/kit/video-player/VideoPlayer';
import {VideoStill} from '@/app/components/answers/VideoStill';
import type {LessonHomeworkRecord} from '@/models/lesson/lessonRecords';
import {Picture} from '@/platform/Picture';
import {getWholeUrl} from '@/utils/urls';
import {EnlargedPicture} from './EnlargedPicture';
import {TaskAudioPlayer} from './TaskAudioPlayer';

const SNAPSHOT = '?x-oss-process=video/snapshot,t_7000,f_jpg,c_0,m_fast,ar_auto';

type Medium = Pick<LessonHomeworkRecord, 'videoUri' | 'logoUri' | 'soundUri'>;

/** A task has one medium: its video, or else its picture, or else its sound. */
function TaskMedium({videoUri, logoUri, soundUri}: Medium) {
  const showOwn = useOwnOverlay();
  if (videoUri) {
    const uri = getWholeUrl(videoUri);
    return <VideoStill uri={uri + SNAPSHOT} style={styles.medium} onPress={() => VideoPlayer.show(uri, SIDEWAYS)} />;
  }
  if (logoUri) {
    const uri = getWholeUrl(logoUri);
    const enlarge = () => showOwn(() => showOverlay(remove => <EnlargedPicture uri={uri} onClose={remove} />));
    return (
      <TouchableOpacity aria-label="放大图片" style={styles.medium} onPress={enlarge}>
        <Picture source={{uri}} fit="cover" style={styles.picture} />
      </TouchableOpacity>
    );
  }
  return soundUri ? <TaskAudioPlayer source={getWholeUrl(soundUri)} /> : null;
}

type Props = {
  /** The words stand above the medium, not below it. */
  isEasterEgg: boolean;
  data: LessonHomeworkRecord;
};

/** What the teacher asks for. */
export const HomeworkTaskCard = ({isEasterEgg, data}: Props) => (
  <View style={[styles.card, !isEasterEgg && styles.turned]}>
    {data.content ? <I18nText style={styles.text}>{data.content}</I18nText> : null}
    <TaskMedium {...data} />
  </View>
);

const styles = createStyle({
  card: {gap: 16},
  turned: {flexDirection: 'column-reverse'},
  text: {fontSize: 16, lineHeight: 24, color: theme.text_color_medium},
  medium: {height: 190, marginHorizontal: -4, borderRadius: theme.radius_sm, overflow: 'hidden'},
  picture: {width: '100%', height: '100%'},
});
