import CalendarDays from 'lucide-react-native/icons/calendar-days';
import {View} from 'react-native';
import {SubjectSelect} from '@/app/components/family/SubjectSelect';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {TabTitle} from '@/app/components/kit/section-heading/TabTitle';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {navigate} from '@/app/navigation/navigate';
import type {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {isMultiSubjectAccount} from '@/utils/subjects';

export const openSchedule = () => void navigate('SchedulePage');

type Props = {appId: APP_IDS; onChangeSubject: (appId: APP_IDS) => void};

/** The title of the tab, the way to the schedule and the choice of a subject. */
export function CourseTabHeader({appId, onChangeSubject}: Props) {
  const {mainTitle, schedule} = useText().course;
  return (
    <View style={styles.header}>
      <TabTitle title={mainTitle} style={styles.title} />
      <TouchableOpacity style={styles.schedule} hitSlop={{top: 8, bottom: 8}} onPress={openSchedule}>
        <LineIcon icon={CalendarDays} />
        <Text style={styles.word}>{schedule}</Text>
      </TouchableOpacity>
      {isMultiSubjectAccount() && <SubjectSelect appId={appId} style={styles.subject} onChange={onChangeSubject} />}
    </View>
  );
}

const styles = createStyle({
  header: {flexDirection: 'row', alignItems: 'center', height: 78, paddingTop: 8, paddingLeft: 16, paddingRight: 6},
  title: {flexGrow: 1, flexShrink: 0},
  schedule: {flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 30, marginLeft: 8},
  word: {fontSize: 14, lineHeight: 22, color: theme.text_color_medium},
  subject: {flexShrink: 1, minWidth: 0, paddingLeft: 16},
});
