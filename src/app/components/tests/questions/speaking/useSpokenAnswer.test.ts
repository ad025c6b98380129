import {act, renderHook} from '@testing-library/react';
import {useSpokenAnswer} from './useSpokenAnswer';

test('a child that can’t be scored gets on, and a score counts from then on, whatever fails after it', () => {
  const onAnswer = jest.fn();
  const {result} = renderHook(() => useSpokenAnswer(undefined, onAnswer));
  const tell = (report: 'onUnscored' | 'onRecognitionEnd', answer?: object) =>
    act(() => result.current.reports[report]!(answer as never));
  const score = {score: 90, correct: true, results: [{word: 'cat', score: 90, type: 1}], recognizeType: 12};
  tell('onUnscored');
  tell('onRecognitionEnd');
  tell('onRecognitionEnd', score);
  tell('onRecognitionEnd');
  expect(result.current.results).toBeUndefined();
  tell('onUnscored');
  expect(onAnswer.mock.calls).toEqual([[{correct: false}], [score]]);
  expect(result.current.results).toBe(score.results);
});
