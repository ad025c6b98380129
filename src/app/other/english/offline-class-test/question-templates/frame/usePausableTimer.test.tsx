import {renderHook} from '@testing-library/react';
import {usePausableTimer} from './usePausableTimer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a timer that is started after its question has unmounted never fires', () => {
  const act = jest.fn();
  const {result, unmount} = renderHook(() => usePausableTimer(false));
  unmount();
  result.current.start(act, 10);
  jest.advanceTimersByTime(1000);
  expect(act).not.toHaveBeenCalled();
});

test.each([
  ['a timer waits for the remaining time', false, 5000, 400],
  ['an overdue timer that counts the pause fires almost at once', true, 5000, 100],
  ['a timer that counts the pause waits for what is left after it', true, 100, 300],
])('after a pause %s', (_, countsPause, pauseMs, remainingMs) => {
  const act = jest.fn();
  const {result, rerender} = renderHook(({isPaused}) => usePausableTimer(isPaused, countsPause), {
    initialProps: {isPaused: false},
  });
  result.current.start(act, 1000);
  jest.advanceTimersByTime(600);
  rerender({isPaused: true});
  jest.advanceTimersByTime(pauseMs);
  rerender({isPaused: false});
  jest.advanceTimersByTime(remainingMs - 1);
  expect(act).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(act).toHaveBeenCalledTimes(1);
});
