import {CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {CurrentLevel} from '../../../components/current-level/CurrentLevel';
import {useShownCourse} from '../../../components/current-level/useShownCourse';
import {EnlightenCourseContent} from './EnlightenCourseContent';

/** Enlighten courses, whose lessons have three steps. */
export function EnlightenCourseList({courseId}: {courseId: number}) {
  const {courseId: shownId = courseId, course, onLevelChange} = useShownCourse(courseId, APP_IDS.ENGLISH);
  return (
    <>
      <CurrentLevel
        course={course}
        appId={APP_IDS.ENGLISH}
        seriesId={CourseSeriesId.Enlighten}
        onLevelChange={onLevelChange}
      />
      <EnlightenCourseContent courseId={shownId} />
    </>
  );
}
