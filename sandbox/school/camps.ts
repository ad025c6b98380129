import type {Child} from '../world.ts';
import {DAY, dayOf} from './timetable.ts';

const PHONICS_DAILY = {type: 4, courseId: 451};
const RUNNING = 0;

/** The camps of a child. Only Mandy is in one. */
export function campsOf(childId: number) {
  if (childId !== 10001) return [];
  const today = dayOf(Date.now() / 1000);
  return [{id: 4501, ...PHONICS_DAILY, status: RUNNING, beginAt: today - 6 * DAY, endAt: today + 22 * DAY}];
}

/** Until when a child may read all picture books; the others may read those of their lessons. */
export function membershipOf({vip}: Child) {
  const now = Math.floor(Date.now() / 1000);
  return {status: 0, serverTime: now, expiredAt: vip ? dayOf(now) + 60 * DAY : 0, trialExpiredAt: 0};
}
