import ChevronRight from 'lucide-react-native/icons/chevron-right';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {navigate} from '@/app/navigation/navigate';
import icon from '@/art/home/curriculum.svg';
import {curriculumPage} from '@/constants/curriculum';
import type {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';

/** Leads to the web page about a subject's courses, where there is one. */
export function CourseSystemSection({appId}: {appId: APP_IDS}) {
  const {courseSystem} = useText().home;
  const url = curriculumPage(appId);
  if (!url) return null;
  return (
    <TouchableOpacity style={styles.link} onPress={() => navigate('WebPage', {url})}>
      <Picture source={icon} style={styles.icon} />
      <Text style={styles.title}>{courseSystem}</Text>
      <LineIcon icon={ChevronRight} size={20} color={theme.text_color_weak} />
    </TouchableOpacity>
  );
}

const styles = createStyle({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 52,
    marginTop: 20,
    marginBottom: 8,
    marginHorizontal: 16,
    paddingLeft: 12,
    paddingRight: 16,
    borderRadius: 14,
    backgroundColor: '#FEFAF0',
  },
  icon: {width: 34, height: 34, marginRight: 12},
  title: {flex: 1, fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
});
