import {CourseSeriesId} from '@/constants/courses';
import type {CourseRecord, UserCourseRecord} from '@/models/course/courseRecords';
import {artLevelStatus, levelStatus} from './levelStatus';

const course = (level: number, of: Partial<UserCourseRecord & CourseRecord> = {}) => ({
  id: level,
  name: '',
  level,
  seriesId: CourseSeriesId.Art,
  published: true,
  ...of,
});

test.each([
  ['two thirds of the lessons make a level learned', {finishedLessons: 6, totalLessons: 10}, 'learned'],
  ['fewer do not', {finishedLessons: 15, totalLessons: 24}, undefined],
  ['nor does an empty course', {finishedLessons: 0, totalLessons: 0}, undefined],
  ['the present level has its own label', {finishedLessons: 24, totalLessons: 24, active: true}, 'learning'],
])('%s', (_, progress, status) => expect(levelStatus([course(1, progress)], 1)).toBe(status));

test('art marks the highest level that is learned, and others after 32 lessons', () => {
  const own = [
    course(1, {finishedLessons: 32, totalLessons: 96, active: true}),
    course(2, {finishedLessons: 31, totalLessons: 31}),
    course(3, {active: true}),
  ];
  const labels = (courses: typeof own) => [1, 2, 3, 4].map(level => artLevelStatus(course(level), courses, catalogue));
  const catalogue = [course(4, {published: false}), ...own];
  expect(labels(own)).toEqual(['learned', undefined, 'learning', undefined]);
  expect(labels([])).toEqual([undefined, undefined, 'learning', undefined]);
});
