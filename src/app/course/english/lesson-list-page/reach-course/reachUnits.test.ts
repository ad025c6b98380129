import {CourseSeriesId} from '@/constants/courses';
import {LessonStatus} from '@/constants/lessons';
import type {CourseRecord, UserCourseRecord} from '@/models/course/courseRecords';
import {getActiveUnitIndex, getFocusLesson, getReachCourse} from './reachUnits';

const lesson = (id: number, published = true) => ({id, name: String(id), published});
const course = {
  chapters: [
    {id: 70, lessons: [lesson(1), lesson(2)]},
    {id: 71, lessons: [lesson(3, false)]},
    {id: 72, lessons: [lesson(4), lesson(5)]},
  ],
} as unknown as CourseRecord;

test.each([
  ['a beginner starts with the first unit', [], [], 0, 1],
  ['a lesson to learn again is offered', [], [], 0, 1, [1]],
  ['units without published lessons are passed over', [1], [2], 2, 4],
  ['nothing left to book: the last unit with a finished lesson, at its booked lesson', [1, 2, 4], [5], 2, 5],
  ['all finished: the first lesson of the last unit', [1, 2, 4, 5], [], 2, 4],
  ['all booked and none finished: no unit', [], [1, 2, 4, 5], -1, undefined],
])('%s', (_, done: number[], booked: number[], unit, focus, again: number[] = []) => {
  const progress = [
    ...done.map(lessonId => ({lessonId, status: LessonStatus.Done})),
    ...again.map(lessonId => ({lessonId, status: LessonStatus.Reset})),
  ];
  const appointments = booked.map(id => ({lesson: lesson(id)}));
  expect(getActiveUnitIndex(course, progress, appointments)).toBe(unit);
  expect(getFocusLesson(course, unit, appointments, progress)?.id).toBe(focus);
});

test.each([
  ['the last one that is learned', [{active: true}, {active: true}, {enabled: true}], 1],
  ['the first one that is not finished', [{enabled: true, progress: 1}, {enabled: true}, {enabled: true}], 1],
  ['the last finished one', [{enabled: true, progress: 1}, {enabled: true, progress: 1}, {}], 1],
  ['no course that the child may not learn', [{}], undefined],
])('of several courses the list opens %s', (_, courses: Partial<UserCourseRecord>[], id) =>
  expect(
    getReachCourse(
      courses.map((own, index) => ({id: index, name: '', level: 1, seriesId: CourseSeriesId.Reach, ...own})),
    )?.id,
  ).toBe(id),
);
