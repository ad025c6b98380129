import {act, renderHook} from '@testing-library/react';
import {OverlayFrame} from '@/app/components/kit/overlay/OverlayFrame';
import {mountOverlay, OverlayHost} from '@/app/components/kit/overlay/overlays';
import {TestQuestionType} from '@/constants/tests';
import type {ComboTemplateProps} from '../comboTemplate';
import {useFreeCombo} from './useFreeCombo';

test('the next question doesn’t open by itself if the score arrives while a dialog is open', async () => {
  jest.useFakeTimers();
  const tests = [1, 2].map(id => ({id, type: TestQuestionType.Recognition}));
  const props = {comboTest: {id: 7, tests}, autoNext: true, onWorkChange: () => undefined};
  const {result} = renderHook(() => useFreeCombo(props as unknown as ComboTemplateProps), {wrapper: OverlayHost});
  const beScored = async () => {
    await act(async () => result.current.onSelectEvent(1, {score: 90, correct: true, results: [], recognizeType: 12}));
    await act(async () => jest.advanceTimersByTime(10_000));
    return result.current.question.id;
  };
  const dialog = await act(async () => mountOverlay(<OverlayFrame name="Quit?">{null}</OverlayFrame>));
  expect(await beScored()).toBe(1);
  await act(async () => dialog.destroy());
  expect(await beScored()).toBe(2);
});
