import {isClockSetSince, msSince, thisMoment} from './clock';

const HOUR_MS = 3_600_000;

test.each([
  ['nobody touches the clock', 0, 60_000, false],
  ['the clock is set back', -HOUR_MS, 60_000, true],
  ['the clock is set forward, or the device sleeps', HOUR_MS, HOUR_MS + 60_000, true],
])('a minute in which %s', (_, jump, passed, isSet) => {
  jest.useFakeTimers();
  const start = thisMoment();
  jest.advanceTimersByTime(60_000);
  jest.setSystemTime(Date.now() + jump);
  expect([msSince(start), isClockSetSince(start)]).toEqual([passed, isSet]);
  jest.useRealTimers();
});
