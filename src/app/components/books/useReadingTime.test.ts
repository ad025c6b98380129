import {act, renderHook} from '@testing-library/react';
import {makePage} from '@test/page';
import {AppState} from 'react-native';
import {bookReadTimeModel} from '@/models/book/bookReadTimeModel';
import * as clock from '@/utils/clock';
import {useReadingTime} from './useReadingTime';

test('the time that a child has read counts, without that in the background or below another page', () => {
  const {Page, cover, uncover} = makePage();
  const saved = jest.spyOn(bookReadTimeModel, 'saveBookReadTime').mockResolvedValue(undefined as never);
  const listen = jest.spyOn(AppState, 'addEventListener');
  const state = jest.spyOn(AppState, 'currentState', 'get').mockReturnValue('active');
  const now = jest.spyOn(clock, 'steadyMs').mockReturnValue(0);
  const switchTo = (next: 'active' | 'background', seconds: number) => {
    now.mockReturnValue(seconds * 1000);
    state.mockReturnValue(next);
    act(() => listen.mock.calls.forEach(([, change]) => change(next)));
  };
  const turn = (way: () => void, seconds: number) => {
    now.mockReturnValue(seconds * 1000);
    way();
  };
  const {unmount} = renderHook(() => useReadingTime(7), {wrapper: Page});
  switchTo('background', 60);
  switchTo('active', 600);
  turn(cover, 630);
  turn(uncover, 900);
  now.mockReturnValue(905_000);
  unmount();
  expect(saved.mock.calls).toEqual([
    [7, 60],
    [7, 30],
    [7, 5],
  ]);
});
