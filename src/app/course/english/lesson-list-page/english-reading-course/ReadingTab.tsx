import BookA from 'lucide-react-native/icons/book-a';
import Headphones from 'lucide-react-native/icons/headphones';
import type {LucideIcon} from 'lucide-react-native';
import {useState, type ReactNode} from 'react';
import {View} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {DropdownSelect} from '@/app/components/kit/dropdown/DropdownSelect';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {createStyle, toSceneScale} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {ScreenReaderTitle} from '@/app/components/kit/text/ScreenReaderTitle';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {navigate} from '@/app/navigation/navigate';
import {useText} from '@/localization/catalogue';
import {courseModel} from '@/models/course/courseModel';
import type {CourseRecord} from '@/models/course/courseRecords';
import {userCourseModel} from '@/models/course/userCourseModel';
import {DurationTabs} from './DurationTabs';
import {ReadingBookList} from './ReadingBookList';
import {useLevelReading, useSpellingReading, type ReadingChoice} from './useReadingLevel';

type EntryProps = {icon: LucideIcon; color: string; background: string; title: string; onPress: () => void};

const EntryButton = ({icon, color, background, title, onPress}: EntryProps) => (
  <TouchableOpacity style={[styles.entry, {backgroundColor: background}]} onPress={onPress}>
    <LineIcon icon={icon} color={color} />
    <I18nText numberOfLines={2} style={styles.entryTitle}>
      {title}
    </I18nText>
  </TouchableOpacity>
);

const SWITCH_HEIGHT = toSceneScale(44);

type Props = {
  /** The titles of both tabs, which stand in the bar. */
  tabs: ReactNode;
};

/** One kind of reading: its levels, and the books of the one that is shown. */
function ReadingTab({tabs, choice}: Props & {choice: ReadingChoice}) {
  const {bookstore, course: courseText} = useText();
  const {courseId, levels, levelId, chooseLevel, editions, edition, chooseEdition} = choice;
  const [course, setCourse] = useState<CourseRecord>();
  const {fetchState} = useFetch(
    async () => {
      if (courseId === undefined) return undefined;
      const [{response}] = await Promise.all([courseModel.getCourse(courseId), userCourseModel.course(courseId)]);
      return response;
    },
    [courseId],
    {onSuccess: setCourse},
  );
  const selector = levels.length > 0 && (
    <View style={styles.selector}>
      <DropdownSelect
        isFontEn
        list={levels}
        value={levelId}
        onChange={chooseLevel}
        style={styles.select}
        optionTextStyle={styles.level}
      />
    </View>
  );
  return (
    <BasePage
      {...fetchState}
      showContent
      navBarProps={{
        children: (
          <>
            {tabs}
            {selector}
          </>
        ),
      }}>
      <ScreenReaderTitle title={courseText.englishReading} />
      <View style={styles.entries}>
        <EntryButton
          icon={Headphones}
          color={theme.sky_deep}
          background={theme.fill_sky}
          title={bookstore.listen}
          onPress={() => courseId !== undefined && navigate('PictureBookListenPage', {courseId})}
        />
        <EntryButton
          icon={BookA}
          color={theme.amber_deep}
          background={theme.fill_amber}
          title={bookstore.wordBook}
          onPress={() => navigate('PictureBookWordPage', {showClassWords: true})}
        />
      </View>
      {fetchState.showContent && course && (
        <ReadingBookList
          key={course.id}
          course={course}
          headerHeight={editions ? SWITCH_HEIGHT : 0}
          header={editions && <DurationTabs editions={editions} active={edition} onChange={chooseEdition} />}
        />
      )}
    </BasePage>
  );
}

export const LevelReadingTab = (props: Props) => <ReadingTab {...props} choice={useLevelReading()} />;
export const SpellingReadingTab = (props: Props) => <ReadingTab {...props} choice={useSpellingReading()} />;

const styles = createStyle({
  selector: {position: 'absolute', top: 0, right: 6, bottom: 0, justifyContent: 'center', maxWidth: 92},
  select: {paddingLeft: 0},
  level: {fontSize: 16, lineHeight: 22, fontWeight: 'bold'},
  entries: {flexDirection: 'row', gap: 12, paddingVertical: 12, paddingHorizontal: 16},
  entry: {ext: ['center'], flex: 1, flexDirection: 'row', gap: 8, height: 56, paddingHorizontal: 8, borderRadius: 14},
  entryTitle: {flexShrink: 1, fontSize: 16, lineHeight: 22, color: theme.text_color_strong},
});
