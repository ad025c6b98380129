import {CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {SeriesLessons} from '../../components/series-lessons/SeriesLessons';
import {EloquenceCourseList} from './EloquenceCourseList';

export const EloquenceLessonList = () => (
  <SeriesLessons appId={APP_IDS.ELOQUENCE} seriesId={CourseSeriesId.Eloquence} title={useText().course.eloquenceCourse}>
    {courseId => <EloquenceCourseList courseId={courseId} />}
  </SeriesLessons>
);
