import {askTwice} from './askTwice';

const never = () => new Promise(() => undefined);
const refused = () => Promise.reject(new Error('refused'));
const after = (ms: number) => () => new Promise(resolve => setTimeout(resolve, ms));

test.each<[string, (() => Promise<unknown>)[], boolean, number]>([
  ['that comes is asked for once', [after(1000)], true, 1],
  ['that is refused once comes', [refused, after(1000)], true, 2],
  ['that hangs once comes', [never, after(1000)], true, 2],
  ['that is only slow comes', [after(12_000), never], true, 2],
  ['that is refused for good fails', [refused, refused], false, 2],
  ['that never comes fails', [never, never], false, 2],
])('a file %s', async (_, answers, comes, times) => {
  jest.useFakeTimers();
  const asked = new Set<string>();
  const load = askTwice(path => {
    asked.add(path);
    return answers.shift()!();
  });
  const outcome = load('/en.js').then(
    () => true,
    () => false,
  );
  await jest.advanceTimersByTimeAsync(30_000);
  expect([await outcome, asked.size]).toEqual([comes, times]);
  jest.useRealTimers();
});

test('a file whose first request hangs is waited for only once', async () => {
  jest.useFakeTimers();
  const answers = [never, after(1000)];
  const load = askTwice(() => answers.shift()!());
  load('/shared.js');
  await jest.advanceTimersByTimeAsync(10_000);
  await load('/shared.js');
  jest.useRealTimers();
});
