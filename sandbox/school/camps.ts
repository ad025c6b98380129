import type {Child} from '../world.ts';
import type {Credits} from './credits.ts';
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
export function membershipOf({id, vip}: Child, {purchases}: Credits) {
  const now = Math.floor(Date.now() / 1000);
  const bought = purchases.filter(one => one.childId === id && one.package.subject === 'picture-books');
  const ends = [vip ? dayOf(now) + 60 * DAY : 0, ...bought.map(({expiresAt}) => expiresAt)];
  return {status: 0, serverTime: now, expiredAt: Math.max(...ends), trialExpiredAt: 0};
}
