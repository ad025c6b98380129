import {TestType} from '@/constants/tests';
import * as transport from '@/models/core/transport';
import {testSummaryModel} from '@/models/test/testSummaryModel';
import {comboHandIn} from './comboHandIn';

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
