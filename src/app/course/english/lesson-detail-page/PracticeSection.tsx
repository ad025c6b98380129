import {View} from 'react-native';
import {navigate} from '@/app/navigation/navigate';
import {Alert} from '@/app/components/kit/alert/Alert';
import {
  giftVideoOf,
  openGift,
  playPreviewVideo,
  previewVideoOf,
  useIsWatched,
} from '@/app/components/lessons/lesson-actions/lessonVideos';
import {PRACTICE_BUTTONS} from '@/app/components/lessons/lesson-actions/practiceButtons';
import {isFinished} from '@/app/components/lessons/lesson-actions/lessonState';
import {PracticeTile} from '@/app/components/lessons/PracticeTile';
import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {TestResultSheet} from '@/app/components/tests/TestResultSheet';
import {Toast} from '@/app/components/kit/toast/Toast';
import {countryIsCn} from '@/constants/countries';
import {CourseSeriesId} from '@/constants/courses';
import type {LessonType} from '@/constants/lessons';
import type {RoomTypeId} from '@/constants/roomTypes';
import {TestType} from '@/constants/tests';
import {t, useText} from '@/localization/catalogue';
import type {LessonProgressRecord, LessonRecord} from '@/models/lesson/lessonRecords';
import {hasScores, isPrepared} from '@/models/lesson/practice';

type Props = {
  courseId: number;
  lessonInfo: LessonRecord;
  userLesson: LessonProgressRecord;
  /** The child may take the tests. */
  testEnabled: boolean;
  /** The lesson has homework that is handed in. */
  clockEnabled: boolean;
  lessonType?: LessonType;
  roomTypeId?: RoomTypeId;
  /** The school class that the lesson is taught in. */
  classId?: number;
};

/** What a child does before and after the class of an English lesson. */
export function PracticeSection(props: Props) {
  const {courseId, lessonInfo, userLesson, testEnabled, clockEnabled, lessonType, roomTypeId, classId} = props;
  const {id: lessonId, review: isReview, chapter} = lessonInfo;
  const {status, homework} = userLesson;
  const text = useText();
  const isPreviewWatched = useIsWatched('preview', lessonId);
  const isGiftOpened = useIsWatched('gift', lessonId);

  const isFirstDone = isPrepared(userLesson);
  const isSecondDone = hasScores(userLesson);
  const isLearned = isFinished(status) || chapter?.course?.seriesId === CourseSeriesId.HybridBase;
  const hasPreview = Boolean(previewVideoOf(lessonInfo));
  const showsPreview = hasPreview && countryIsCn();
  const showsGift = !hasPreview && Boolean(giftVideoOf(lessonInfo));

  const openTest = (testType: TestType, isDone: boolean) => {
    if (!testEnabled) return void Toast.show(text.lesson.notStudyingCourse);
    if (testType === TestType.Unit && !isLearned) return void Alert.show({content: text.lesson.doTestUntilStudied});
    if (!isDone) return void navigate('TestPage', {testType, lessonId, courseId});
    if (testType === TestType.Unit) navigate('UnitTestResultPage', {lessonId, courseId, lessonType, roomTypeId});
    else TestResultSheet.show({lessonId, courseId, testType});
  };
  const pressGift = () => {
    if (isSecondDone) return openGift(lessonInfo);
    const {unitTest, review, unlockGiftTips} = text.common;
    Toast.show(unlockGiftTips({type: isReview ? unitTest : review}));
  };
  const openHomework = () => navigate('OfflineHomeworkPage', {lessonId, courseId, classId, isEasterEgg: true});

  const isInRows = (showsPreview || showsGift) && clockEnabled;
  const tile = (name: keyof typeof PRACTICE_BUTTONS, isDone: boolean, onPress: () => void) => {
    const {type: _, title, ...sign} = PRACTICE_BUTTONS[name];
    const state = isDone ? 'done' : 'open';
    return (
      <PracticeTile
        {...sign}
        title={t(title)}
        state={state}
        style={[styles.tile, isInRows && styles.half]}
        onPress={onPress}
      />
    );
  };
  const test = (name: 'preview' | 'review' | 'unit' | 'unitReview', isDone: boolean) =>
    tile(name, isDone, () => openTest(PRACTICE_BUTTONS[name].type, isDone));

  return (
    <>
      <SectionHeading isInLesson title={text.lesson.practice} />
      <View style={styles.tiles}>
        {test(isReview ? 'unitReview' : 'preview', isFirstDone)}
        {test(isReview ? 'unit' : 'review', isSecondDone)}
        {showsPreview && tile('previewVideo', isPreviewWatched, () => playPreviewVideo(lessonInfo))}
        {showsGift && tile(isGiftOpened ? 'giftVideoOpened' : 'giftVideo', isGiftOpened, pressGift)}
        {clockEnabled && tile('clockIn', Boolean(homework), openHomework)}
      </View>
    </>
  );
}

const styles = createStyle({
  tiles: {flexDirection: 'row', flexWrap: 'wrap', gap: 16},
  tile: {flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0},
  half: {minWidth: 150},
});
