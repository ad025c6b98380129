import type {UserCourseRecord} from '@/models/course/records';

/** `learning` is the level that the child is at. One is learned once two thirds of its lessons are finished. */
export type LevelStatus = 'learning' | 'learned' | undefined;

export function levelStatus(courses: readonly UserCourseRecord[], courseId: number): LevelStatus {
  const {active, finishedLessons = 0, totalLessons = 0} = courses.find(({id}) => id === courseId) ?? {};
  if (active) return 'learning';
  return finishedLessons > 0 && finishedLessons >= Math.floor((2 * totalLessons) / 3) ? 'learned' : undefined;
}
