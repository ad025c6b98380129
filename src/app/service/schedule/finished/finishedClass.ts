import {CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import type {AppointmentHistoryRecord} from '@/models/appointment/appointmentRecords';
import {isOfSeries} from '../components/schedule-card/scheduledClass';

/** A finished class whose lesson and course are known. */
export type FinishedClass = AppointmentHistoryRecord & {
  lesson: NonNullable<AppointmentHistoryRecord['lesson']>;
  course: NonNullable<AppointmentHistoryRecord['course']>;
};

export const hasLessonAndCourse = (record: AppointmentHistoryRecord): record is FinishedClass =>
  Boolean(record.lesson && record.course);

/** Picture books are read together. The daily phonics lessons of the same subject are taught like English. */
export const isPictureBookClass = (finished: FinishedClass) =>
  finished.appId === APP_IDS.READ_TRAINING_CAMP && !isOfSeries(finished, CourseSeriesId.PhonicsDaily);
