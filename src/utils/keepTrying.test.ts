import {network} from '@/platform/network';
import type {NetworkState} from '@/platform/network.types';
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

test('what got no reply is tried at once when the phone is online again, and goes on if that fails too', () => {
  jest.useFakeTimers();
  let tell = (_state: NetworkState) => {};
  const stopListening = jest.fn();
  jest.spyOn(network, 'onChange').mockImplementation(listener => {
    tell = listener;
    return stopListening;
  });
  const run = jest.fn();
  const triesWithin = (ms: number) => {
    run.mockClear();
    jest.advanceTimersByTime(ms);
    return run.mock.calls.length;
  };
  const stop = keepTrying(run);
  expect(triesWithin(600_000)).toBeGreaterThan(5);
  run.mockClear();
  tell({isConnected: true, isWifi: true});
  expect(run).toHaveBeenCalledTimes(1);
  expect(triesWithin(15_000)).toBe(3);
  stop();
  expect([triesWithin(600_000), stopListening.mock.calls.length]).toEqual([0, 1]);
});
