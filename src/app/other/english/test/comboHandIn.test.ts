import {serve} from '@test/serve';
import {TestType} from '@/constants/tests';
import * as transport from '@/models/core/transport';
import {testSummaryModel} from '@/models/test/testSummaryModel';
import {comboHandIn} from './comboHandIn';
import {comboResult} from './home/comboCards';

const combo = {summary: {score: 80}, record: {testId: 7}, advice: {lessonIds: [], testLessonIds: []}, total: 1};
const handIn = () => comboHandIn({testType: TestType.Normal, courseId: 2, lessonId: 2010}, combo);
const reply = (status: number, body = {}) => ({kind: 'reply', status, body}) as const;
const scores = reply(200, {lessonId: 2010, testSummary: {grammar: 80}});

test('if the scores can’t be loaded after a save, the next try sends the same answers again', async () => {
  const exchange = jest.spyOn(transport, 'exchange');
  exchange.mockResolvedValueOnce(reply(200)).mockResolvedValueOnce(reply(500));
  const {send} = handIn();
  await expect(send()).rejects.toMatchObject({httpStatus: 500});
  exchange.mockResolvedValueOnce(reply(200)).mockResolvedValueOnce(scores);
  expect(await send()).toEqual({combo, scores: {summary: {grammar: 80}}});
  const [first, , again] = exchange.mock.calls;
  expect(again![0].body).toEqual(first![0].body);
});

test('scores that arrive late are not shown as those of another test', () => {
  const late = {combo, scores: {summary: {grammar: 80}}};
  const {share} = handIn();
  testSummaryModel.setSummary({reading: 100});
  share?.(late, false);
  expect(testSummaryModel.state.testSummary).toEqual({reading: 100});
  share?.(late, true);
  expect(testSummaryModel.state.testSummary).toEqual({grammar: 80});
});

test('a part of a level test stays open until it is done itself, though another of its kind is', async () => {
  serve({
    'POST /courses/2/courseTests': undefined,
    'GET /courses/2/courseTests/summary': {summary: {grammar: 80}, testDetails: [{testId: 7, score: 80}]},
  });
  const testType = TestType.Upgrade;
  const {send, share} = comboHandIn({testType, courseId: 2, lessonId: 0}, combo);
  share?.(await send(), true);
  const {testSummary: summary, testDetails} = testSummaryModel.state;
  const isDone = (id: number) =>
    comboResult({id, category: 'grammar'}, {testType, summary, testDetails, records: []}).isComplete;
  expect([isDone(7), isDone(8)]).toEqual([true, false]);
});
