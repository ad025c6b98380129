import {serve} from '@test/serve';
import * as openPage from '@/app/navigation/openPage';
import {pause} from '@/utils/pacing';
import {pageWaits} from '../../kit/loading/Loading';
import {testLoader} from './testLoader';

const isBlocked = () => pageWaits.getState().waits.length > 0;

test.each([
  ['quick', 100, false],
  ['slow', 2000, true],
])('after a %s answer, the page of a lesson can be used again', async (_, ms, isBlockedMeanwhile) => {
  jest.useFakeTimers();
  serve({'GET /lessons/*/tests': () => pause(ms).then(() => ({testv2: [{}]}))});
  const found = testLoader.show(ms);
  await jest.advanceTimersByTimeAsync(ms - 1);
  expect(isBlocked()).toBe(isBlockedMeanwhile);
  await jest.advanceTimersByTimeAsync(5000);
  expect([(await found).testv2?.length, isBlocked()]).toEqual([1, false]);
  jest.useRealTimers();
});

test('no homework opens over a page that the family has gone on to', async () => {
  jest.spyOn(openPage, 'watchPage').mockReturnValue(() => false);
  serve({'GET /lessons/*/tests': {testv2: [{}]}});
  await expect(testLoader.show(3)).rejects.toThrow();
});
