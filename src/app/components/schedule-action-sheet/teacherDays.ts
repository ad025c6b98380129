import dayjs from 'dayjs';
import {nowIsTomorrow} from '@/utils/dates';
import {isFulledDate, type FulledSchedules} from './scheduleDays';

type TeacherDayOptions = {
  /** A day that the parent has chosen before, by any of its moments in unix seconds. */
  scheduleBeginAt?: number;
  /** The times that the parent would like best, in unix seconds. */
  dateRanges?: readonly number[];
  /** 0 begins with today. */
  daysAhead: number;
  /** Unknown until the teacher's times have come. */
  freeDays?: FulledSchedules;
};

/** The day on which a teacher's times open: a wished one as long as it has a free time, or the next usual one. */
export function openingDayOfTeacher({scheduleBeginAt, dateRanges = [], daysAhead, freeDays}: TeacherDayOptions) {
  if (scheduleBeginAt) return dayjs.unix(scheduleBeginAt);
  const wished = [...dateRanges]
    .sort((one, other) => one - other)
    .find(time => !isFulledDate(dayjs.unix(time), freeDays));
  return wished ? dayjs.unix(wished) : dayjs().add(daysAhead + nowIsTomorrow(), 'day');
}
