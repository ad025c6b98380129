import {
  classRow,
  listRows,
  rowsOfVideos,
  unitsOf,
  rowOfVideo,
  type VideoRow,
  type ListedUnit,
} from '@/app/components/lessons/video-lessons/videoRows';
import {AnimationType} from '@/constants/animation';
import type {CourseRecord} from '@/models/course/courseRecords';
import type {LessonRecord} from '@/models/lesson/lessonRecords';

/** Picture books have no units of their own. */
const BOOKS_IN_UNIT = 30;

const isPublished = ({published}: LessonRecord) => published === true;

function bookUnits(course: CourseRecord): ListedUnit[] {
  const lessons = unitsOf(course).flat();
  const count = Math.ceil(lessons.length / BOOKS_IN_UNIT);
  return Array.from({length: count}, (_, unit) =>
    lessons
      .slice(unit * BOOKS_IN_UNIT, (unit + 1) * BOOKS_IN_UNIT)
      .filter(lesson => isPublished(lesson) && !lesson.trial),
  );
}

const bookRow = (lesson: LessonRecord, number: number) =>
  rowOfVideo(lesson, number).map(({name}) => ({name, coverUri: lesson.logoUri, bookId: lesson.books?.[0]?.id}));

const CONTENTS = {
  [AnimationType.Book]: bookRow,
  [AnimationType.Classroom]: classRow,
  [AnimationType.Video]: rowOfVideo,
  [AnimationType.StartSong]: rowOfVideo,
  [AnimationType.ThinkingVideo]: rowsOfVideos,
};

export type CourseType = keyof typeof CONTENTS;

/** The rows of an animation course with the number of its units. Free lists have none. */
export function animationRows(course: CourseRecord, type: AnimationType): {rows: VideoRow[]; unitCount: number} {
  if (!(type in CONTENTS)) return {rows: [], unitCount: 0};
  const units =
    type === AnimationType.Book ? bookUnits(course) : unitsOf(course).map(lessons => lessons.filter(isPublished));
  return {rows: listRows(course.id, units, CONTENTS[type as CourseType]), unitCount: units.length};
}
