import {act, renderHook} from '@testing-library/react';
import {serve} from '@test/serve';
import {Alert} from '@/app/components/kit/alert/Alert';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {TestQuestionType, TestType} from '@/constants/tests';
import {testSummaryModel} from '@/models/test/testSummaryModel';
import {useTestRun} from './useTestRun';

const mockGoBack = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({goBack: mockGoBack})}));
jest.mock('@/app/navigation/useLeaveGuard', () => ({useLeaveGuard: () => undefined}));

test('a child that has handed in its reading can hear it, and the time that it needed is saved', async () => {
  jest.useFakeTimers();
  const exchange = serve({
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
  jest.advanceTimersByTime(84_000);
  await act(async () => result.current.template.saveFinishedInfo({70: answer}));
  const {body} = exchange.mock.calls.find(([{method}]) => method === 'POST')![0];
  expect(body).toMatchObject({testSummary: {seconds: 84}});
  expect(result.current.template.fluencyResult).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(3000));
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(result.current.template.fluencyResult).toBe(true);
});

test('a child that corrects its mistakes keeps what was right and its time, and goes on to its next ones', async () => {
  const exchange = serve({
    'POST /courses/2/lessons/2010/tests': undefined,
    'GET /courses/2/lessons/2010': {lessonId: 2010, testSummary: {vocabulary: 67, grammar: 50}},
  });
  testSummaryModel.setSummary({vocabulary: 50, seconds: {vocabulary: 84}});
  const mistakes = {
    id: 7,
    category: 'vocabulary',
    tests: [71, 72].map(id => ({id, type: TestQuestionType.TextOptions})),
  };
  const last = (testId: number, right: number) => ({
    testId,
    subTests: [0, 1, 2].map(place => ({testId: 10 * testId + place, correct: place === right})),
  });
  const test = {testType: TestType.Normal, courseId: 2, lessonId: 2010, comboId: 7, isMistakeMode: true};
  const {result} = renderHook(
    () =>
      useTestRun({
        ...test,
        testInfo: {tests: [mistakes, {...mistakes, id: 8, category: 'grammar'}]} as never,
        testRecords: [last(6, 1), last(7, 0)] as never,
      }),
    {wrapper: OverlayHost},
  );
  const answer = (correct: boolean) => ({id: 1, correct, shuffleArray: []});
  await act(async () => result.current.template.saveFinishedInfo({71: answer(true), 72: answer(false)}));
  const sent = exchange.mock.calls.findLast(([{method}]) => method === 'POST')![0].body;
  expect(sent).toMatchObject({
    testSummary: {category: 'vocabulary', score: 67, seconds: 84},
    tests: {
      testId: 7,
      subTests: [
        {testId: 70, correct: true},
        {testId: 71, correct: true},
        {testId: 72, correct: false},
      ],
    },
  });
  expect(result.current.template.nextComboInfo?.comboId).toBe(8);
});

test('a child is asked before it loses answers, and no longer once they are handed in', async () => {
  serve({
    'POST /courses/2/lessons/2010/tests': undefined,
    'GET /courses/2/lessons/2010': {lessonId: 2010, testSummary: {vocabulary: 100, grammar: 50}},
  });
  const alert = jest.spyOn(Alert, 'show').mockImplementation();
  const combo = {id: 7, category: 'vocabulary', tests: [{id: 71, type: TestQuestionType.TextOptions}]};
  const test = {
    testType: TestType.Normal,
    courseId: 2,
    lessonId: 2010,
    comboId: 7,
    testInfo: {tests: [combo, {...combo, id: 8, category: 'grammar'}]} as never,
  };
  const {result} = renderHook(() => useTestRun(test), {wrapper: OverlayHost});
  const answers = {71: {id: 1, correct: true, shuffleArray: []}};
  act(() => result.current.template.onWorkChange({answers}));
  act(() => result.current.template.onClosePage());
  expect([alert.mock.calls.length, mockGoBack.mock.calls.length]).toEqual([1, 0]);
  await act(async () => result.current.template.saveFinishedInfo(answers));
  // All parts are done.
  expect(result.current.template).toMatchObject({isComplete: true, nextComboInfo: undefined});
  act(() => result.current.template.onClosePage());
  expect([alert.mock.calls.length, mockGoBack.mock.calls.length]).toEqual([1, 1]);
});
