import {View} from 'react-native';
import {Avatar} from '@/app/components/family/avatar/Avatar';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import type {AppointmentRecord} from '@/models/appointment/appointmentRecords';

type Props = {teacher?: AppointmentRecord['teacher']; isLight?: boolean};

/** The teacher of a booked class, shown over the lesson's picture. */
export const TeacherTag = ({teacher, isLight = false}: Props) => (
  <View style={[styles.tag, isLight && styles.light]}>
    <Avatar isTeacher avatarUri={teacher?.headerSmall} imageStyle={styles.face} />
    <I18nText isBold numberOfLines={1} style={[styles.name, isLight && styles.lightName]}>
      {/* eslint-disable-next-line own/written-words -- It stands for a name, and teachers' names are English. */}
      {teacher?.nickname ?? 'Teacher'}
    </I18nText>
  </View>
);

const styles = createStyle({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 6,
    height: 32,
    paddingLeft: 2,
    paddingRight: 12,
    borderRadius: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  light: {backgroundColor: theme.fill_base},
  face: {width: 28, height: 28, borderRadius: 14},
  name: {flexShrink: 1, fontSize: 14, lineHeight: 22, color: theme.text_color_inverse},
  lightName: {color: theme.text_color_strong},
});
