import {act, renderHook} from '@testing-library/react';
import {serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {TestQuestionType, TestType} from '@/constants/tests';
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
