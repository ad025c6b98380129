import {isFinished} from '@/app/components/lessons/lesson-actions/lessonState';
import {LessonStatus} from '@/constants/lessons';
import type {CourseRecord} from '@/models/course/courseRecords';
import {getLessonsWithStatus} from '@/models/course/courseRules';
import type {LessonProgressRecord, LessonRecord} from '@/models/lesson/lessonRecords';

export type CourseLesson = LessonRecord & {
  chapterId: number;
  /** The number of its unit. Units without a published lesson have none. */
  chapterIndex: number;
};

/** The published lessons of a course, unit by unit. */
export const getLessonByCourse = (course?: CourseRecord): CourseLesson[] =>
  (course?.chapters ?? [])
    .map(({id, lessons = []}) => ({id, lessons: lessons.filter(({published}) => published)}))
    .filter(({lessons}) => lessons.length > 0)
    .flatMap(({id, lessons}, index) => lessons.map(lesson => ({...lesson, chapterId: id, chapterIndex: index + 1})));

/** The place of the lesson that a list opens at: booked, to learn again, or after the last one that is finished. */
export function getDefaultLesson(lessons: readonly CourseLesson[], progress: readonly LessonProgressRecord[]) {
  const statuses = getLessonsWithStatus(lessons, progress).map(({status}) => status);
  const urgent = [LessonStatus.Booked, LessonStatus.Reset].find(status => statuses.includes(status));
  if (urgent) return statuses.indexOf(urgent);
  return Math.max(0, Math.min(statuses.findLastIndex(isFinished) + 1, lessons.length - 1));
}
