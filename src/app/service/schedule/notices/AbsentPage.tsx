import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {Button} from '@/app/components/kit/button/Button';
import {useThrottleFn} from '@/app/components/kit/hooks/useThrottleFn';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import type {Routes} from '@/app/navigation/routeTable';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import absent from '@/art/schedule-reports/absent.svg';
import {CourseSeriesId, READING_SERIES} from '@/constants/courses';
import {LessonType} from '@/constants/lessons';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {DOUBLE_TAP_MS} from '@/utils/pacing';
import {Notice} from './Notice';

/** Stands in place of the report when the child missed the class, and offers to book the lesson again. */
export function AbsentPage({lesson, course, appId, lessonType, roomTypeId}: Routes['AbsentPage']) {
  const text = useText().report;
  const {navigate} = usePageNavigation();
  const book = useThrottleFn(() => {
    if (appId === APP_IDS.PIANO) return void navigate('LessonListPage', {appId, seriesId: CourseSeriesId.Piano});
    const showScheduleSheet = lessonType !== LessonType.OneToOneCourse;
    const kind = {appId, lessonType, roomTypeId};
    navigate('LessonDetailPage', {lessonId: lesson.id, courseId: course.id, showScheduleSheet, ...kind});
  }, DOUBLE_TAP_MS);

  // Reading classes are booked elsewhere.
  const canBook = appId !== APP_IDS.READ_TRAINING_CAMP && !READING_SERIES.includes(course.seriesId);
  const sentence = (
    <>
      {text.absentDesc1}
      <Text style={styles.absent}>{text.absentDesc2}</Text>
      {text.absentDesc3}
    </>
  );
  return (
    <BasePage showContent navBarProps={{title: text.navBarTitle}}>
      <Notice picture={absent} text={sentence}>
        {canBook && <Button isRound kind="now" title={text.reBook} style={styles.button} onPress={book} />}
      </Notice>
    </BasePage>
  );
}

const styles = createStyle({
  absent: {fontWeight: 'bold', color: theme.coral},
  button: {width: 245, marginTop: 32},
});
