import {DAY, dayOf} from './timetable.ts';

const PHONICS_DAILY = {type: 4, courseId: 451};
const RUNNING = 0;

/** The camps of a child. Only Mandy is in one. */
export function campsOf(childId: number) {
  if (childId !== 10001) return [];
  const today = dayOf(Date.now() / 1000);
  return [{id: 4501, ...PHONICS_DAILY, status: RUNNING, beginAt: today - 6 * DAY, endAt: today + 22 * DAY}];
}
