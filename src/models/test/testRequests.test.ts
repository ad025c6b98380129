import {TestCategoryType, TestType} from '@/constants/tests';
import * as transport from '../core/transport';
import {loadScores, loadTestInfo, loadTestRecords, saveCombo, type FinishedCombo} from './testRequests';
import {getStarAndComplete} from './testSummaries';

const exchange = jest.spyOn(transport, 'exchange');
const answer = (body: unknown) => exchange.mockResolvedValue({kind: 'reply', status: 200, body});
const asked = () => exchange.mock.calls.map(([{url}]) => url.replace(/^.*?(?=\/(s|courses)\/)/, ''));

beforeEach(() => exchange.mockClear());

const summary = {score: 80, category: 'reading', seconds: 9};
const finished: FinishedCombo = {
  summary,
  record: {testId: 5, subTests: []},
  advice: {lessonIds: [31], testLessonIds: [40]},
  total: 6,
};
const answers = {testSummary: summary, tests: finished.record};
const plain = {...answers, lessonIds: [], testLessonIds: []};
const advised = {...answers, ...finished.advice};
const review = {testSummary: {...summary, total: 6}};
const LESSON = '/s/progress/courses/4/lessons/7';
const COURSE = '/s/progress/courses/4';

test.each([
  [TestType.Normal, `${LESSON}/tests`, plain],
  [TestType.Final, `${LESSON}/tests`, plain],
  [TestType.Unit, `${LESSON}/tests`, advised],
  [TestType.Preview, `${LESSON}/preTests`, answers],
  [TestType.UnitReview, `${LESSON}/reviewTests`, review],
  [TestType.Upgrade, `${COURSE}/courseTests`, advised],
  [TestType.TrainCamp, `${COURSE}/courseTests`, advised],
  [TestType.Grade, `${COURSE}/courseTests`, advised],
  [TestType.UpgradeReview, `${COURSE}/courseReviewTests`, review],
  [TestType.GradeReview, `${COURSE}/courseReviewTests`, review],
])('a combo of test type %p is saved to %s', async (testType, path, body) => {
  answer(undefined);
  await saveCombo({testType, courseId: 4, lessonId: 7}, finished);
  expect(asked()).toEqual([path]);
  expect(JSON.parse(JSON.stringify(exchange.mock.lastCall?.[0].body))).toEqual(body);
});

const progress = {
  lessonId: 7,
  testSummary: {reading: 1},
  preTestSummary: {reading: 2},
  reviewTestSummary: {reading: 3},
  reviewTestProgress: 50,
};
const results = {summary: {reading: 4}, reviewSummary: {reading: 5}, testDetails: [{testId: 5, score: 90}]};

test.each([
  [TestType.Unit, progress, {summary: {reading: 1}}],
  [TestType.Preview, progress, {summary: {reading: 2}}],
  [TestType.UnitReview, progress, {summary: {reading: 3, progress: 50}}],
  [TestType.UnitReview, {lessonId: 7, reviewTestProgress: 50}, {summary: undefined}],
  [TestType.Upgrade, results, {summary: {reading: 4}, testDetails: results.testDetails}],
  [TestType.UpgradeReview, results, {summary: {reading: 5}}],
])('the scores of the child in test type %p', async (testType, body, scores) => {
  answer(body);
  expect(await loadScores({testType, courseId: 4, lessonId: 7})).toEqual(scores);
});

test.each([
  ['one', {testId: 5}, [{testId: 5}]],
  ['several', [{testId: 5}, {testId: 6}], [{testId: 5}, {testId: 6}]],
  ['none', undefined, []],
  ['an empty one', {}, []],
])('the answers of a course test are a list: %s', async (_, body, records) => {
  answer(body);
  expect(await loadTestRecords({testType: TestType.Grade, courseId: 4, lessonId: 7})).toEqual(records);
});

test.each([
  [TestType.Preview, '/courses/lessons/7/tests', 'preClass', [`${LESSON}/preTests/last`]],
  [TestType.Normal, '/courses/lessons/7/tests', 'postClass', [`${LESSON}/tests/last`]],
  [TestType.UnitReview, '/courses/lessons/7/reviewTests', undefined, [`${LESSON}/tests/last`]],
  [TestType.Grade, '/courses/4/tests', undefined, [`${COURSE}/courseTests`]],
  [TestType.GradeReview, '/courses/4/reviewTests', undefined, []],
])('test type %p comes from %s', async (testType, path, filterBy, records) => {
  answer({});
  await loadTestInfo({testType, courseId: 4, lessonId: 7});
  expect([asked(), exchange.mock.lastCall?.[0].query?.filterBy]).toEqual([[path], filterBy]);
  exchange.mockClear();
  answer(undefined);
  await loadTestRecords({testType, courseId: 4, lessonId: 7});
  expect(asked()).toEqual(records);
});

test.each([
  [{listening: 0}, 0, true],
  [{listening: 99}, 4, true],
  [{listening: 60}, 3, true],
  [{}, 0, false],
  [undefined, 0, false],
])('stars for %j', (scores, starCount, isComplete) =>
  expect(getStarAndComplete(TestCategoryType.Listening, scores)).toEqual({starCount, isComplete}),
);
