import type {LessonStatus} from '@/constants/lessons';
import {hasScores, isPrepared, statusOfMathReview} from './practice';

/** The service's statuses of a lesson. */
const [NONE, DONE, RESET] = ['none', 'done', 'reset'] as LessonStatus[];

test.each([
  ['that nobody did isn’t done', {}, undefined],
  ['that was begun isn’t done', {status: NONE, testProgress: 60}, NONE],
  ['is done once its test is', {status: NONE, testProgress: 100}, DONE],
  ['is done once its test is, also without a status', {testProgress: 100}, DONE],
  ['that should be learned again isn’t done', {status: RESET, testProgress: 100}, RESET],
])('a review of school math %s', (_, progress, status) => expect(statusOfMathReview(progress)).toBe(status));

test.each([
  ['nothing was done', false, false, {}],
  ['the exercises before the class are done', true, false, {preTestProgress: 100}],
  ['the review of the unit is done', true, false, {preTestProgress: 0, reviewTestProgress: 100}],
  ['the test was only begun', false, false, {preTestProgress: 99, testProgress: 60, testSummary: {}}],
  ['the test is done, but has no scores yet', false, false, {testProgress: 100}],
  ['the test is done', false, true, {testProgress: 100, testSummary: {}}],
])('where %s, a lesson is prepared: %p; its scores can be opened: %p', (_, prepared, scores, progress) =>
  expect([isPrepared(progress), hasScores(progress)]).toEqual([prepared, scores]),
);
