import {View} from 'react-native';
import {Avatar} from '@/app/components/family/avatar/Avatar';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import {VoicePill} from '@/app/components/kit/voice-pill/VoicePill';

type Props = {soundUri: string; teacherAvatar?: string; teacherName?: string};

/** What the teacher said about the child's playing. */
export const TeacherVoiceComment = ({soundUri, teacherAvatar, teacherName}: Props) => (
  <View style={styles.row}>
    <Avatar isTeacher avatarUri={teacherAvatar} />
    <View style={styles.voice}>
      <I18nText isBold numberOfLines={1} style={styles.name}>
        {teacherName || '钢琴老师'}
      </I18nText>
      <VoicePill source={soundUri} />
    </View>
  </View>
);

const styles = createStyle({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 24},
  voice: {flex: 1, minWidth: 0, gap: 6},
  name: {fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
});
