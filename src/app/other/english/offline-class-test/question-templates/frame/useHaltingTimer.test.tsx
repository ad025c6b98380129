import {renderHook} from '@testing-library/react';
import {useHaltingTimer} from './useHaltingTimer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('what ends with the question starts nothing', () => {
  const act = jest.fn();
  const {result, unmount} = renderHook(() => useHaltingTimer(false));
  unmount();
  result.current.start(act, 10);
  jest.advanceTimersByTime(1000);
  expect(act).not.toHaveBeenCalled();
});

test.each([
  ['it waits for the rest', false, 5000, 400],
  ['the time runs on, and it is overdue', true, 5000, 100],
  ['the time runs on, and it is not yet due', true, 100, 300],
])('after a pause %s', (_, runsOn, pauseMs, restMs) => {
  const act = jest.fn();
  const {result, rerender} = renderHook(({isHalted}) => useHaltingTimer(isHalted, runsOn), {
    initialProps: {isHalted: false},
  });
  result.current.start(act, 1000);
  jest.advanceTimersByTime(600);
  rerender({isHalted: true});
  jest.advanceTimersByTime(pauseMs);
  rerender({isHalted: false});
  jest.advanceTimersByTime(restMs - 1);
  expect(act).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(act).toHaveBeenCalledTimes(1);
});
