import type {CourseSeriesId} from '@/constants/courses';
import type {APP_IDS} from '@/constants/subjects';
import {CurrentLevel} from '../../components/current-level/CurrentLevel';
import {useShownCourse} from '../../components/current-level/useShownCourse';
import {CourseListPage} from '../components/course-list/CourseListPage';

type Props = {courseId: number; appId: APP_IDS; seriesId: CourseSeriesId};

/** The starter, general and phonics courses: a list of units under the level. */
export function StandardCourseList({courseId, appId, seriesId}: Props) {
  const {courseId: shownId = courseId, course, onLevelChange} = useShownCourse(courseId, appId);
  return (
    <>
      <CurrentLevel course={course} appId={appId} seriesId={seriesId} onLevelChange={onLevelChange} />
      <CourseListPage isChildComponent courseId={shownId} seriesId={seriesId} />
    </>
  );
}
