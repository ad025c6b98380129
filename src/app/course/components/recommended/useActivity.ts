import {useModel} from '@/models/core/Model';
import {activityCourseModel} from '@/models/course/activityCourseModel';
import {newActivityCourseModel} from '@/models/course/newActivityCourseModel';

/** What the child can book beside a course: its summer lessons, else the activity of art. */
export function useActivity(courseId: number) {
  const summer = useModel(activityCourseModel, all => all[courseId]);
  const other = useModel(newActivityCourseModel, all => all[courseId]);
  const kind = summer ? 'summer' : other ? 'activity' : undefined;
  return {kind, offer: summer ?? other} as const;
}
