import dayjs from 'dayjs';
import {View} from 'react-native';
import {Avatar} from '@/app/components/family/avatar/Avatar';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {VoicePill} from '@/app/components/kit/voice-pill/VoicePill';
import myWork from '@/art/school-tests/my-work.svg';
import {Picture} from '@/platform/Picture';
import {voiceLengthLabel} from '../answer/voiceLength';
import {LikeButton} from './LikeButton';
import {TeacherReview} from './TeacherReview';
import {useLike} from './useLike';
import {likesOf, voiceWidth} from './workKinds';
import type {WorkItemProps} from './workItem';

/** What a student has recorded. */
export function SoundWorkItem({data, studentInfo, isSelf = false, ...homework}: WorkItemProps) {
  const {studentId, createdAt, homeworkVoice, reviewedVoice} = data;
  const likes = useLike({...homework, studentId}, likesOf(data, homework.homeworkType));
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <Avatar avatarUri={studentInfo?.avatar} imageStyle={styles.face} />
        <View style={styles.student}>
          <I18nText isBold numberOfLines={1} style={styles.name}>
            {studentInfo?.nickname}
          </I18nText>
          {createdAt ? <Text style={styles.time}>{dayjs.unix(createdAt).format('MM-DD HH:mm')}</Text> : null}
        </View>
      </View>
      <View style={styles.row}>
        <View style={styles.voice}>
          {homeworkVoice ? (
            <VoicePill source={homeworkVoice} toLabel={voiceLengthLabel} frameMs={400} widthOf={voiceWidth} />
          ) : null}
        </View>
        <LikeButton {...likes} />
      </View>
      {reviewedVoice ? (
        <View style={styles.review}>
          <TeacherReview reviewUri={reviewedVoice} />
        </View>
      ) : null}
      {isSelf && <Picture source={myWork} label="我的作品" style={styles.tag} />}
    </View>
  );
}

const styles = createStyle({
  item: {gap: 12, paddingVertical: 16},
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16},
  face: {width: 40, height: 40, borderRadius: 20},
  student: {flex: 1, minWidth: 0, paddingRight: 48},
  name: {fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
  time: {fontSize: 12, lineHeight: 18, color: theme.text_color_normal},
  voice: {flex: 1, minWidth: 0, marginLeft: 40},
  review: {alignItems: 'center'},
  tag: {position: 'absolute', top: 0, right: 0, width: 60, height: 60},
});
