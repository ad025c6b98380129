import {APPOINTMENT_DURATION_TO_MINUTES} from '@/constants/classTiming';

/** Begin and end of each slot by turns, earliest first. */
export const toDateRanges = (slots: readonly number[], durationId: number) =>
  [...slots]
    .sort((one, other) => one - other)
    .flatMap(slot => [slot, slot + (APPOINTMENT_DURATION_TO_MINUTES[durationId] ?? 0) * 60]);
