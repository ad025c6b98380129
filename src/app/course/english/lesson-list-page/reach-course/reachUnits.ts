import {courseAndUnit} from '@/app/components/lessons/lesson-actions/bookedClass';
import {isFinished} from '@/app/components/lessons/lesson-actions/lessonState';
import {CourseSeriesId} from '@/constants/courses';
import {isZh} from '@/localization/language';
import type {AppointmentRecord} from '@/models/appointment/appointmentRecords';
import type {ChapterRecord, CourseRecord, UserCourseRecord} from '@/models/course/courseRecords';
import type {LessonProgressRecord, LessonRecord} from '@/models/lesson/lessonRecords';

type Appointments = readonly Pick<AppointmentRecord, 'lesson'>[];
type Progress = readonly Pick<LessonProgressRecord, 'lessonId' | 'status'>[];

/** The course that the list opens with: the one learned now, else one that is not finished, else the last one. */
export function getReachCourse(courses: readonly UserCourseRecord[]) {
  const own = courses.filter(({seriesId}) => seriesId === CourseSeriesId.Reach);
  const enabled = own.filter(course => course.enabled);
  return own.findLast(({active}) => active) ?? enabled.find(({progress = 0}) => progress < 1) ?? enabled.at(-1);
}

/** A unit with its course, as parents read it. */
export const getUnitName = ({name, nameEn}: CourseRecord, unitIndex: number) =>
  courseAndUnit(isZh() ? name : nameEn || name, unitIndex);

export const getUnitLessons = (unit?: ChapterRecord) => (unit?.lessons ?? []).filter(({published}) => published);

const isBooked = ({id}: LessonRecord, appointments: Appointments) => appointments.some(({lesson}) => lesson?.id === id);

const isDone = ({id}: LessonRecord, progress: Progress) =>
  isFinished(progress.find(({lessonId}) => lessonId === id)?.status);

/** The next lesson to book in a unit. Units count from 0. */
export const getCanAppointmentLesson = (
  course: CourseRecord | undefined,
  unitIndex: number,
  appointments: Appointments,
  progress: Progress,
) =>
  getUnitLessons(course?.chapters?.[unitIndex]).find(
    lesson => !isBooked(lesson, appointments) && !isDone(lesson, progress),
  );

/** The unit where the child goes on: the first with a lesson to book, else the last with a finished one, else -1. */
export function getActiveUnitIndex(course: CourseRecord | undefined, progress: Progress, appointments: Appointments) {
  const units = course?.chapters ?? [];
  const next = units.findIndex((_, index) => getCanAppointmentLesson(course, index, appointments, progress));
  return next >= 0 ? next : units.findLastIndex(unit => getUnitLessons(unit).some(lesson => isDone(lesson, progress)));
}

/** The lesson of a unit that stands in the middle, and whose teachers are shown. */
export function getFocusLesson(
  course: CourseRecord | undefined,
  unitIndex: number,
  appointments: Appointments,
  progress: Progress,
) {
  const lessons = getUnitLessons(course?.chapters?.[unitIndex]);
  return (
    getCanAppointmentLesson(course, unitIndex, appointments, progress) ??
    lessons.find(lesson => isBooked(lesson, appointments)) ??
    lessons.find(lesson => isDone(lesson, progress))
  );
}
