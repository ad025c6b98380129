import {CourseSeriesId} from '@/constants/courses';
import type {CourseRecord} from '@/models/course/courseRecords';
import * as transport from '@/models/core/transport';
import {fluencyOf, hasPassed, loadCourseTestResult, nextCourseOf} from './courseTestResult';

test.each([
  ['an empty record', {}, false],
  ['a test that was not taken', {courseTestStatus: 0, summary: {}, upgrade: null}, false],
  ['a verdict alone', {upgrade: false}, true],
  ['scores alone', {summary: {overall: 0}}, true],
])('whether a reply with %s has a result', async (_, body, isResult) => {
  jest.spyOn(transport, 'exchange').mockResolvedValue({kind: 'reply', status: 200, body});
  const isLoaded = await loadCourseTestResult(2).then(
    () => true,
    () => false,
  );
  expect(isLoaded).toBe(isResult);
});

test.each([
  ['the service says no', {upgrade: false, summary: {overall: 95}}, false],
  ['the service says yes', {upgrade: true, summary: {overall: 10}}, true],
  ['no verdict, just enough', {summary: {overall: 80}}, true],
  ['no verdict, not enough', {summary: {overall: 79.5}}, false],
  ['nothing known', {}, false],
])('whether the child has passed: %s', (_, record, passed) => expect(hasPassed(record)).toBe(passed));

test('fluency is the mean of both, rounded up', () => {
  expect(fluencyOf({readingFluency: 33, grammarFluency: 40})).toBe(37);
  expect(fluencyOf({readingFluency: 33})).toBe(17);
});

test('the next level is the next published one of the series', () => {
  const course = (level: number, published = true, seriesId = CourseSeriesId.Base): CourseRecord => ({
    ...{id: seriesId * 100 + level, name: '', level, published, seriesId},
  });
  const catalogue = Object.freeze([course(5), course(3), course(4, false), course(4, true, CourseSeriesId.Reach)]);
  expect(nextCourseOf(course(3), catalogue)?.level).toBe(5);
  expect(nextCourseOf(course(5), catalogue)).toBeUndefined();
  expect(nextCourseOf(course(4, false), catalogue)).toBeUndefined();
  expect(nextCourseOf(undefined, catalogue)).toBeUndefined();
});
