import type {AppointmentHistoryRecord, AppointmentRecord} from '@/models/appointment/records';

/** What the cards of classes to come and of those that are over show alike. */
export type ScheduledClass = Pick<
  AppointmentRecord | AppointmentHistoryRecord,
  'appId' | 'beginAt' | 'lesson' | 'course' | 'roomTypeV2' | 'teacher' | 'duration'
>;
