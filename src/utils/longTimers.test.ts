import {installLongTimers} from './longTimers';

const real = {setTimeout, clearTimeout};
afterEach(() => {
  jest.useRealTimers();
  Object.assign(globalThis, real);
});

test('a long timer runs in steps and ends when the phone is idle; cancelling one leaves the others', () => {
  jest.useFakeTimers();
  const idle: (() => void)[] = [];
  globalThis.requestIdleCallback = call => idle.push(call as () => void);
  const platformTimer = jest.spyOn(globalThis, 'setTimeout');
  installLongTimers();

  const called: string[] = [];
  const note = (name: string) => called.push(name);
  const [, second, third] = ['first', 'second', 'third'].map(name => setTimeout(note, 150_000, name));
  setTimeout(note, 60_000, 'short');
  jest.advanceTimersByTime(90_000);
  clearTimeout(second);
  jest.advanceTimersByTime(60_000);
  expect(platformTimer.mock.calls.map(([, delay]) => delay)).toEqual([
    ...[60_000, 60_000, 60_000, 60_000],
    ...[60_000, 60_000, 60_000],
    ...[30_000, 30_000],
  ]);
  expect(called).toEqual(['short']);

  clearTimeout(third);
  idle.forEach(call => call());
  expect(called).toEqual(['short', 'first']);
});

test('a short timer can still be stopped', () => {
  jest.useFakeTimers();
  installLongTimers();
  const call = jest.fn();
  clearTimeout(setTimeout(call, 1000));
  jest.advanceTimersByTime(2000);
  expect(call).not.toHaveBeenCalled();
});
