import type {Bookings} from './bookings.ts';
import {findLesson, lessonsOf, subjectOfClass, type Lesson} from './catalogue.ts';
import {DAY} from './timetable.ts';

const TEACHER = {foreign: 0, chinese: 1};
/** A class can be watched again from the next day on. */
const UNLOCKS_AFTER = DAY;

/** Two picture books of three are also explained in Chinese. */
const isExplained = (lesson: Lesson) => subjectOfClass(lesson) === 'picture-books' && lesson.id % 3 !== 0;

/** The recorded classes of a lesson. One has a foreign teacher. Unit reviews and some books also have a Chinese one. */
function recordingsOf(lesson: Lesson) {
  const hasChinese = lesson.review || isExplained(lesson);
  return [TEACHER.foreign, ...(hasChinese ? [TEACHER.chinese] : [])].map((teacherType, videoIndex) => ({
    lessonId: lesson.id,
    courseId: lesson.chapter.course.id,
    videoIndex,
    teacherType,
  }));
}

/** Recorded classes by lesson id, of one lesson or of a whole course. */
export function lessonRooms({lessonId, courseId}: {lessonId?: number; courseId?: number}) {
  const lesson = lessonId === undefined ? undefined : findLesson(lessonId);
  const lessons = lesson ? [lesson] : courseId === undefined ? [] : lessonsOf(courseId);
  return Object.fromEntries(lessons.map(one => [one.id, recordingsOf(one)]));
}

/** Which recordings of a lesson the child may watch: those of a class that it had. */
export function replaysOf(bookings: Bookings, childId: number, lessonId: number) {
  const held = bookings.finished(childId).find(({slot}) => slot.lesson.id === lessonId);
  if (!held) return {};
  const {id, slot} = held;
  const beginAt = slot.endAt + UNLOCKS_AFTER;
  const unlocked = beginAt <= Date.now() / 1000;
  const replay = {id, roomId: slot.id, lessonId, courseId: slot.lesson.chapter.course.id, unlocked, beginAt};
  return {foreign: replay, ...(slot.lesson.review && {cn: replay})};
}
