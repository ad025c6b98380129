import {serve} from '@test/serve';
import {TestType} from '@/constants/tests';
import * as transport from '../core/transport';
import {practiceOf, testModel} from './testModel';
import {upgradeModel} from './upgradeModel';

const exchange = jest.spyOn(transport, 'exchange');
const answer = (body: unknown, status = 200) => exchange.mockResolvedValue({kind: 'reply', status, body});

test('by default, the exercises after the class are loaded, and the cache is used only on request', async () => {
  answer({tests: []});
  await testModel.getTests(7);
  await testModel.getTests(7, true);
  expect(exchange.mock.calls.map(([{query}]) => query?.filterBy)).toEqual(['postClass', 'preClass']);
  await testModel.getTests(8, false, true);
  await testModel.getTests(8, false, true);
  expect(exchange).toHaveBeenCalledTimes(3);
});

test('a practice leaves out questions that belong to no part', async () => {
  const word = {id: 1, category: 'word'};
  answer({tests: [word, {id: 4, category: null}]});
  await testModel.getPractice(7, TestType.Preview);
  expect(practiceOf(7, TestType.Preview)(testModel.state)).toEqual({tests: [word]});
});

test('missing fields of a result are not sent, but empty lists are', async () => {
  answer(undefined);
  await testModel.saveTest(1, 7, {score: 80}, {testId: 3}, [], []);
  expect(JSON.parse(JSON.stringify(exchange.mock.lastCall?.[0].body))).toEqual({
    testSummary: {score: 80},
    tests: {testId: 3},
    lessonIds: [],
    testLessonIds: [],
  });
});

test('the results of each course are stored, and stay when a test can’t be reset', async () => {
  answer({summary: {overall: 90}});
  await upgradeModel.getUpgradeTestSummary(4);
  answer({summary: {overall: 50}});
  await upgradeModel.getUpgradeTestSummary(5);
  answer({}, 500);
  await expect(testModel.resetUpgradeTest(4)).rejects.toThrow();
  expect([4, 5].map(id => upgradeModel.state.upgradeSummary[id]?.summary?.overall)).toEqual([90, 50]);
});

test.each([
  [{fluency: 12.2}, 13],
  [{}, 0],
])('the average fluency %j is rounded up to %i', async (body, fluency) => {
  answer(body);
  await upgradeModel.getAverageFluency(4);
  expect(upgradeModel.state.averageFluencyList[4]).toBe(fluency);
});

test('the practice before a class isn’t replaced by that after it', async () => {
  serve({
    'GET /lessons/7/tests': ({query}) => ({tests: [{id: query.filterBy === 'preClass' ? 1 : 2, category: 'quiz'}]}),
  });
  const types = [TestType.Preview, TestType.Normal];
  for (const type of types) await testModel.getPractice(7, type);
  expect(types.map(type => practiceOf(7, type)(testModel.state)?.tests?.[0]?.id)).toEqual([1, 2]);
});
