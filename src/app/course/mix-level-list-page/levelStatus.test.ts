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
  ['learned after two thirds of the lessons', {finishedLessons: 6, totalLessons: 10}, 'learned'],
  ['none before that', {finishedLessons: 15, totalLessons: 24}, undefined],
  ['none for a course without lessons', {finishedLessons: 0, totalLessons: 0}, undefined],
  [
    'learning at the present level, even if all lessons are finished',
    {finishedLessons: 24, totalLessons: 24, active: true},
    'learning',
  ],
])('the label of a level: %s', (_, progress, status) => expect(levelStatus([course(1, progress)], 1)).toBe(status));

test('in art only the highest active level is marked as learning, and others as learned after 32 lessons', () => {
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
