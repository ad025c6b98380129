import {CourseSeriesId} from '@/constants/courses';
import {LessonStatus} from '@/constants/lessons';
import type {LessonProgressRecord, LessonRecord} from '../lesson/lessonRecords';
import type {CourseRecord, UserCourseRecord} from './courseRecords';

type Courses = readonly UserCourseRecord[];
type Catalogue = readonly CourseRecord[];
type Progress = readonly LessonProgressRecord[];

/** What a child learns now, else what it may learn; of several the last one. */
const lastLearned = (courses: Courses) =>
  courses.findLast(({active}) => active) ?? courses.findLast(({enabled}) => enabled);

/**
 * The course of a series that its lesson list opens with: by the order of the child's courses, not by level. With
 * `defaultEnabled` it may be one of the catalogue, which knows no progress.
 */
export const getCurrentCourse = (
  courses: Courses,
  seriesId: CourseSeriesId,
  defaultEnabled: boolean = false,
  catalogue: Catalogue = [],
): UserCourseRecord | CourseRecord | undefined =>
  lastLearned(courses.filter(course => course.seriesId === seriesId)) ??
  (defaultEnabled ? catalogue.find(course => course.seriesId === seriesId) : undefined);

/**
 * Children who learn alone with a teacher have no starter level: they begin with the first one, their own or that of the
 * catalogue.
 */
export function withoutStarterLevel(
  current: UserCourseRecord | CourseRecord | undefined,
  courses: Courses,
  catalogue: Catalogue = [],
) {
  if (current?.level !== -1) return current;
  const isFirst = ({level}: {level: number}) => level === 1;
  const isBase = ({seriesId}: {seriesId: CourseSeriesId}) => seriesId === CourseSeriesId.Base;
  return (
    courses.find(course => isFirst(course) && isBase(course)) ??
    catalogue.find(course => isFirst(course) && isBase(course)) ??
    catalogue.find(isFirst)
  );
}

/** As `getCurrentCourse`, for reading books, where the highest level counts, and of the catalogue the lowest. */
export function getBookCurrentCourse(
  courses: Courses,
  seriesId: CourseSeriesId,
  defaultEnabled: boolean = false,
  catalogue: Catalogue = [],
): UserCourseRecord | CourseRecord | undefined {
  const levels = <Course extends UserCourseRecord | CourseRecord>(all: readonly Course[]) =>
    all
      .filter(course => course.seriesId === seriesId && course.level !== -1 && course.published)
      .sort((one, other) => one.level - other.level);
  return lastLearned(levels(courses)) ?? (defaultEnabled ? levels(catalogue)[0] : undefined);
}

/** The published lessons of a course, unit by unit. */
export const getLessons = (course?: CourseRecord) =>
  (course?.chapters ?? []).flatMap(({lessons = []}) => lessons.filter(({published}) => published));

const statusOf = ({id}: Pick<LessonRecord, 'id'>, progress: Progress) =>
  progress.find(({lessonId}) => lessonId === id)?.status ?? LessonStatus.None;

export const getLessonsWithStatus = <Lesson extends Pick<LessonRecord, 'id'>>(
  lessons: readonly Lesson[],
  progress: Progress,
) => lessons.map(lesson => ({...lesson, status: statusOf(lesson, progress)}));

/** Here a lesson to learn again counts as done. The lesson lists offer it for booking: they ask `isFinished`. */
export const statusIsDone = (status?: LessonStatus) =>
  status === LessonStatus.Done || status === LessonStatus.Skipped || status === LessonStatus.Reset;

export const lessonIsDone = (lesson: Pick<LessonRecord, 'id'>, progress: Progress) =>
  statusIsDone(statusOf(lesson, progress));
