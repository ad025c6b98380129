import type {ReactNode} from 'react';
import {BasePage} from '@/app/components/base-page/BasePage';
import {EmptyPage} from '@/app/components/empty-page/EmptyPage';
import {useFetch} from '@/app/components/hooks/useFetch';
import {findCourseSeries} from '@/constants/courseSeries';
import type {CourseSeriesId} from '@/constants/courses';
import type {APP_IDS} from '@/constants/subjects';
import {useModel} from '@/models/core/Model';
import {courseListModel} from '@/models/course/courseListModel';
import {getCurrentCourse} from '@/models/course/courseRules';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {userModel} from '@/models/user/userModel';
import {CurrentLevel} from '../current-level/CurrentLevel';
import {useShownCourse} from '../current-level/useShownCourse';

type Props = {
  appId: APP_IDS;
  seriesId: CourseSeriesId;
  title: string;
  /** Draws the lessons of the level that is shown. */
  children: (courseId: number) => ReactNode;
};

/** The page of a subject's lessons: the child's level, the way to the others, and below it the lessons. */
export function SeriesLessons({appId, seriesId, title, children}: Props) {
  const courses = useModel(userCourseListModel);
  const catalogue = useModel(courseListModel, all => all[appId]);
  const {fetchState} = useFetch(
    () =>
      Promise.all([
        userCourseListModel.getCourseList(false),
        courseListModel.getCourseList(appId),
        userModel.getUserInfo(true),
      ]),
    [appId],
    {hasContent: courses.length > 0 && catalogue !== undefined},
  );
  const current = getCurrentCourse(courses, seriesId, findCourseSeries(seriesId)?.defaultEnabled, catalogue);
  const {course, onLevelChange} = useShownCourse(current?.id, appId);
  return (
    <BasePage {...fetchState} navBarProps={{title}}>
      <CurrentLevel course={course} appId={appId} seriesId={seriesId} onLevelChange={onLevelChange} />
      {course ? children(course.id) : <EmptyPage />}
    </BasePage>
  );
}
