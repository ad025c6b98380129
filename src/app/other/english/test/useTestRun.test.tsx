import {act, renderHook} from '@testing-library/react';
import {serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {TestQuestionType, TestType} from '@/constants/tests';
import {testSummaryModel} from '@/models/test/testSummaryModel';
import {useTestRun} from './useTestRun';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
jest.mock('@/app/navigation/useLeaveGuard', () => ({useLeaveGuard: () => undefined}));

test('a child that has handed in its reading can hear it', async () => {
  jest.useFakeTimers();
  serve({
    'POST /courses/2/lessons/2010/tests': undefined,
    'GET /courses/2/lessons/2010': {lessonId: 2010, testSummary: {fluency: 80}},
  });
  const reading = {id: 7, category: 'fluency', tests: [{id: 70, type: TestQuestionType.Recognition}]};
  const testInfo = {tests: [reading]} as never;
  const {result} = renderHook(
    () => useTestRun({testInfo, comboId: 7, testType: TestType.Normal, courseId: 2, lessonId: 2010}),
    {wrapper: OverlayHost},
  );
  const answer = {score: 80, correct: true, results: [], recognizeType: 12} as const;
  await act(async () => result.current.template.saveFinishedInfo({70: answer}));
  expect(result.current.template.fluencyResult).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(3000));
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(result.current.template.fluencyResult).toBe(true);
});

test('a child that corrects its mistakes keeps what was right, and the time that it needed', async () => {
  const exchange = serve({
    'POST /courses/2/lessons/2010/tests': undefined,
    'GET /courses/2/lessons/2010': {lessonId: 2010, testSummary: {vocabulary: 100}},
  });
  testSummaryModel.setSummary({vocabulary: 50, seconds: {vocabulary: 84}});
  const mistakes = {id: 7, category: 'vocabulary', tests: [{id: 71, type: TestQuestionType.TextOptions}]};
  const last = (testId: number, right: number) => ({
    testId,
    subTests: [1, 2].map(place => ({testId: 10 * testId + place - 1, correct: place === right})),
  });
  const test = {testType: TestType.Normal, courseId: 2, lessonId: 2010, comboId: 7, isMistakeMode: true};
  const {result} = renderHook(
    () => useTestRun({...test, testInfo: {tests: [mistakes]} as never, testRecords: [last(6, 2), last(7, 1)] as never}),
    {wrapper: OverlayHost},
  );
  await act(async () => result.current.template.saveFinishedInfo({71: {id: 1, correct: true, shuffleArray: []}}));
  const sent = exchange.mock.calls.findLast(([{method}]) => method === 'POST')![0].body;
  expect(sent).toMatchObject({
    testSummary: {category: 'vocabulary', score: 100, seconds: 84},
    tests: {
      testId: 7,
      subTests: [
        {testId: 70, correct: true},
        {testId: 71, correct: true},
      ],
    },
  });
});
