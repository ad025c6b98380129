import {useState} from 'react';
import {View} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {DefaultTabBar} from '@/app/components/kit/scrollable-tab-view/DefaultTabBar';
import {createStyle, toSceneScale} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import {courseListModel} from '@/models/course/courseListModel';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {LevelReadingTab, SpellingReadingTab} from './ReadingTab';

const TABS = [LevelReadingTab, SpellingReadingTab];
const TAB_WIDTH = toSceneScale(76);
const LINE_WIDTH = toSceneScale(22);

/** English picture books: by level, and to learn spelling. */
export function EnglishReadingCourse() {
  const {fetchState} = useFetch(() =>
    Promise.all([
      userCourseListModel.getCourseList(),
      courseListModel.getCourseList(APP_IDS.ENGLISH),
      appointmentModel.getAppointment(),
    ]),
  );
  return fetchState.showContent ? <ReadingTabs /> : <BasePage {...fetchState} />;
}

/** The first tab is built at once, the other when it is first shown. Both then stay. */
function ReadingTabs() {
  const {levelReading, spellingReading} = useText().bookstore;
  const [{shown, built}, show] = useState(() => {
    const reads = userCourseListModel.state.some(
      ({seriesId, enabled}) => seriesId === CourseSeriesId.ReadBook1v1 && enabled,
    );
    return {shown: reads ? 0 : 1, built: [0, ...(reads ? [] : [1])]};
  });
  const tabs = (
    <View pointerEvents="box-none" style={styles.bar}>
      <DefaultTabBar
        tabs={[{tabLabel: levelReading}, {tabLabel: spellingReading}]}
        activeTab={shown}
        goToPage={index => show({shown: index, built: [...new Set([...built, index])]})}
        tabBarPosition="top"
        containerWidth={TAB_WIDTH * TABS.length}
        tabWidth={TAB_WIDTH}
        underLineWidth={LINE_WIDTH}
        underlineStyle={styles.underline}
        activeTextColor={theme.text_color_strong}
        inactiveTextColor={theme.text_color_normal}
        textStyle={styles.title}
        activeTextStyle={styles.active}
      />
    </View>
  );
  return TABS.map((Tab, index) =>
    built.includes(index) ? (
      <View key={index} style={[styles.page, index !== shown && styles.hidden]}>
        <Tab tabs={tabs} />
      </View>
    ) : null,
  );
}

const styles = createStyle({
  page: {flex: 1},
  hidden: {display: 'none'},
  bar: {ext: ['center'], position: 'absolute', top: 0, right: 0, bottom: 0, left: 0},
  underline: {height: 3, borderRadius: 2, backgroundColor: theme.brandPrimary},
  title: {fontSize: 16, lineHeight: 22},
  active: {fontWeight: 'bold'},
});
