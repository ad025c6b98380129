import {LevelBar} from '@/app/components/kit/level-bar/LevelBar';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {isZh} from '@/localization/language';
import {useModel} from '@/models/core/Model';
import {courseListModel} from '@/models/course/courseListModel';
import {courseModel} from '@/models/course/courseModel';
import {userCourseListModel} from '@/models/course/userCourseListModel';

/** How far the child is in the course of its school class. */
export function ClassCourseHeader({courseId}: {courseId: number}) {
  const {activeLevel} = useText().course;
  const own = useModel(userCourseListModel, courses => courses.find(({id}) => id === courseId));
  const listed = useModel(courseListModel, courses => courses[APP_IDS.ENGLISH]?.find(({id}) => id === courseId));
  const detail = useModel(courseModel, courses => courses[courseId]);
  const course = own ?? listed ?? detail;
  const lessons = detail?.chapters?.flatMap(chapter => chapter.lessons ?? []) ?? [];
  return (
    <LevelBar
      label={activeLevel}
      name={(isZh() ? course?.name : course?.nameEn) ?? ''}
      progress={{finished: own?.finishedLessons ?? 0, total: own?.totalLessons || lessons.length}}
    />
  );
}
