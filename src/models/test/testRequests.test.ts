import {offline, serve} from '@test/serve';
import {TestCategoryType, TestType} from '@/constants/tests';
import * as transport from '../core/transport';
import {
  loadScores,
  loadTest,
  loadTestInfo,
  loadTestRecords,
  saveCombo,
  type FinishedCombo,
  type TestScores,
} from './testRequests';
import {getStarAndComplete} from './testSummaries';

type TestName = keyof typeof TestType;

const exchange = jest.spyOn(transport, 'exchange');
const answer = (body: unknown) => exchange.mockResolvedValue({kind: 'reply', status: 200, body});
const asked = () => exchange.mock.calls.map(([{url}]) => url.replace(/^.*?(?=\/(s|courses)\/)/, ''));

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

test.each<[TestName, string, object]>([
  ['Normal', `${LESSON}/tests`, plain],
  ['Final', `${LESSON}/tests`, plain],
  ['Unit', `${LESSON}/tests`, advised],
  ['Preview', `${LESSON}/preTests`, answers],
  ['UnitReview', `${LESSON}/reviewTests`, review],
  ['Upgrade', `${COURSE}/courseTests`, advised],
  ['TrainCamp', `${COURSE}/courseTests`, advised],
  ['Grade', `${COURSE}/courseTests`, advised],
  ['UpgradeReview', `${COURSE}/courseReviewTests`, review],
  ['GradeReview', `${COURSE}/courseReviewTests`, review],
])('a combo of the test “%s” is saved to %s', async (name, path, body) => {
  answer(undefined);
  await saveCombo({testType: TestType[name], courseId: 4, lessonId: 7}, finished);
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
const courseResults = {summary: {reading: 4}, reviewSummary: {reading: 5}, testDetails: [{testId: 5, score: 90}]};

test.each<[TestName, object, TestScores]>([
  ['Unit', progress, {summary: {reading: 1}}],
  ['Preview', progress, {summary: {reading: 2}}],
  ['UnitReview', progress, {summary: {reading: 3, progress: 50}}],
  ['UnitReview', {lessonId: 7, reviewTestProgress: 50}, {summary: undefined}],
  ['Upgrade', courseResults, {summary: {reading: 4}, testDetails: courseResults.testDetails}],
  ['UpgradeReview', courseResults, {summary: {reading: 5}}],
])('the scores of the test “%s” are read from %j', async (name, body, scores) => {
  answer(body);
  expect(await loadScores({testType: TestType[name], courseId: 4, lessonId: 7})).toEqual(scores);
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

test.each<[TestName, string, string | undefined, string[]]>([
  ['Preview', '/courses/lessons/7/tests', 'preClass', [`${LESSON}/preTests/last`]],
  ['Normal', '/courses/lessons/7/tests', 'postClass', [`${LESSON}/tests/last`]],
  ['UnitReview', '/courses/lessons/7/reviewTests', undefined, [`${LESSON}/tests/last`]],
  ['Grade', '/courses/4/tests', undefined, [`${COURSE}/courseTests`]],
  ['GradeReview', '/courses/4/reviewTests', undefined, []],
])('the test “%s” is loaded from %s', async (name, path, filterBy, records) => {
  answer({});
  await loadTestInfo({testType: TestType[name], courseId: 4, lessonId: 7});
  expect([asked(), exchange.mock.lastCall?.[0].query?.filterBy]).toEqual([[path], filterBy]);
  exchange.mockClear();
  answer(undefined);
  await loadTestRecords({testType: TestType[name], courseId: 4, lessonId: 7});
  expect(asked()).toEqual(records);
});

test('a test without its answers opens only if it doesn’t need them', async () => {
  let answers: object = [{testId: 5}];
  serve({
    'GET /courses/lessons/7/tests': {id: 9},
    [`GET ${LESSON}`]: progress,
    [`GET ${LESSON}/tests/last`]: () => answers,
  });
  const test = {testType: TestType.Normal, courseId: 4, lessonId: 7};
  const loaded = {testInfo: {id: 9}, scores: {summary: progress.testSummary}, records: []};
  expect(await loadTest(test, () => true)).toEqual({...loaded, records: answers});
  answers = offline;
  expect(await loadTest(test, () => false)).toEqual(loaded);
  await expect(loadTest(test, () => true)).rejects.toThrow();
});

test.each([
  [{listening: 0}, 0, true],
  [{listening: 99}, 4, true],
  [{listening: 60}, 3, true],
  [{}, 0, false],
  [undefined, 0, false],
])('the scores %j give %i stars, done: %p', (scores, starCount, isComplete) =>
  expect(getStarAndComplete(TestCategoryType.Listening, scores)).toEqual({starCount, isComplete}),
);
