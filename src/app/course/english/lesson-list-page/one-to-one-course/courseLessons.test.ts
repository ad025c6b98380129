import {LessonStatus} from '@/constants/lessons';
import type {CourseRecord} from '@/models/course/courseRecords';
import {getDefaultLesson, getLessonByCourse} from './courseLessons';

const lesson = (id: number, published = true) => ({id, name: String(id), published});
const course = {
  chapters: [
    {id: 70, lessons: [lesson(1, false)]},
    {id: 71, lessons: [lesson(2), lesson(3, false), lesson(4)]},
    {id: 72},
    {id: 73, lessons: [lesson(5)]},
  ],
} as unknown as CourseRecord;

test('units without published lessons are left out and not counted', () =>
  expect(getLessonByCourse(course).map(({id, chapterId, chapterIndex}) => [id, chapterId, chapterIndex])).toEqual([
    [2, 71, 1],
    [4, 71, 1],
    [5, 73, 2],
  ]));

const {Booked, Reset, Done, Skipped} = LessonStatus;

test.each([
  ['the first lesson of a beginner', {}, 0],
  ['a booked lesson before one to learn again', {2: Reset, 5: Booked}, 2],
  ['a lesson to learn again before the next one', {2: Done, 4: Reset}, 1],
  ['the lesson after the last finished one', {2: Done, 4: Skipped}, 2],
  ['the last lesson when all are finished', {5: Done}, 2],
])('the list opens at %s', (_, statuses: Record<number, LessonStatus>, place) => {
  const progress = Object.entries(statuses).map(([id, status]) => ({lessonId: Number(id), status}));
  expect(getDefaultLesson(getLessonByCourse(course), progress as never)).toBe(place);
});

test('a course without lessons opens too', () => expect(getDefaultLesson([], [])).toBe(0));
