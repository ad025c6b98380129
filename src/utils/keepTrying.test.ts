import {keepTrying} from './keepTrying';

test('a changed signal strength, without a new connection, causes no extra attempts', async () => {
  jest.useFakeTimers();
  const run = jest.fn();
  const stop = keepTrying(run);
  const signal = setInterval(() => window.dispatchEvent(new Event('online')), 1000);
  await jest.advanceTimersByTimeAsync(600_000);
  clearInterval(signal);
  stop();
  expect(run.mock.calls.length).toBeLessThan(20);
});
