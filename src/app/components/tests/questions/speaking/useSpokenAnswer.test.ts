import {act, renderHook} from '@testing-library/react';
import {useSpokenAnswer} from './useSpokenAnswer';

test('a child can continue without a score, and a score stays even if a later try fails', () => {
  const onAnswer = jest.fn();
  const {result} = renderHook(() => useSpokenAnswer(undefined, onAnswer));
  const report = (name: 'onUnscored' | 'onRecognitionEnd', answer?: object) =>
    act(() => result.current.reports[name]!(answer as never));
  const score = {score: 90, correct: true, results: [{word: 'cat', score: 90, type: 1}], recognizeType: 12};
  report('onUnscored');
  report('onRecognitionEnd');
  report('onRecognitionEnd', score);
  expect(result.current.results).toBe(score.results);
  report('onRecognitionEnd');
  expect(result.current.results).toBeUndefined();
  report('onUnscored');
  expect(onAnswer.mock.calls).toEqual([[{correct: false}], [score]]);
  expect(result.current.results).toBe(score.results);
});
