import {withRetry} from './withRetry';

const never = () => new Promise(() => undefined);
const refused = () => Promise.reject(new Error('refused'));
const after = (ms: number) => () => new Promise(resolve => setTimeout(resolve, ms));

test.each<[string, (() => Promise<unknown>)[], boolean, number]>([
  ['that loads is requested once', [after(1000)], true, 1],
  ['whose first request is refused loads at the second', [refused, after(1000)], true, 2],
  ['whose first request hangs loads at the second', [never, after(1000)], true, 2],
  ['that is only slow loads, although the second request hangs', [after(12_000), never], true, 2],
  ['that is refused twice fails', [refused, refused], false, 2],
  ['that never loads fails', [never, never], false, 2],
])('a file %s', async (_, answers, isLoaded, times) => {
  jest.useFakeTimers();
  const asked = new Set<string>();
  const load = withRetry(path => {
    asked.add(path);
    return answers.shift()!();
  });
  const outcome = load('/en.js').then(
    () => true,
    () => false,
  );
  await jest.advanceTimersByTimeAsync(30_000);
  expect([await outcome, asked.size]).toEqual([isLoaded, times]);
  jest.useRealTimers();
});

test('a file that has loaded at the second request is not requested again', async () => {
  jest.useFakeTimers();
  const answers = [never, after(1000)];
  const load = withRetry(() => answers.shift()!());
  load('/shared.js');
  await jest.advanceTimersByTimeAsync(10_000);
  await load('/shared.js');
  jest.useRealTimers();
});
