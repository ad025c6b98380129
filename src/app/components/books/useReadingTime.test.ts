import {NavigationContext} from '@react-navigation/native';
import {act, renderHook} from '@testing-library/react';
import {createElement, type PropsWithChildren} from 'react';
import {AppState} from 'react-native';
import {bookReadTimeModel} from '@/models/book/bookReadTimeModel';
import * as clock from '@/utils/clock';
import {useReadingTime} from './useReadingTime';

test('the time that a child has read counts, without that in the background or below another page', () => {
  let isFocused = true;
  const onTurn = new Set<() => void>();
  const page = {
    isFocused: () => isFocused,
    addListener: (_: string, listener: () => void) => {
      onTurn.add(listener);
      return () => onTurn.delete(listener);
    },
  };
  const saved = jest.spyOn(bookReadTimeModel, 'saveBookReadTime').mockResolvedValue(undefined as never);
  const listen = jest.spyOn(AppState, 'addEventListener');
  const state = jest.spyOn(AppState, 'currentState', 'get').mockReturnValue('active');
  const now = jest.spyOn(clock, 'steadyMs').mockReturnValue(0);
  const switchTo = (next: 'active' | 'background', seconds: number) => {
    now.mockReturnValue(seconds * 1000);
    state.mockReturnValue(next);
    act(() => listen.mock.calls.forEach(([, change]) => change(next)));
  };
  const turn = (toFront: boolean, seconds: number) => {
    now.mockReturnValue(seconds * 1000);
    isFocused = toFront;
    act(() => onTurn.forEach(listener => listener()));
  };
  const wrapper = ({children}: PropsWithChildren) => createElement(NavigationContext, {value: page as never}, children);
  const {unmount} = renderHook(() => useReadingTime(7), {wrapper});
  switchTo('background', 60);
  switchTo('active', 600);
  turn(false, 630);
  turn(true, 900);
  now.mockReturnValue(905_000);
  unmount();
  expect(saved.mock.calls).toEqual([
    [7, 60],
    [7, 30],
    [7, 5],
  ]);
});
