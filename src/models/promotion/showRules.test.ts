import {STORAGE_HOME_POP_ACTIVITY} from '@/constants/storageKeys';
import {checkCountStorage, isValidActivity, updateActivityModalStorage} from './showRules';

afterEach(() => jest.useRealTimers());

test('a pop-up is shown once a day, and no more often than its limit allows', () => {
  const key = `${STORAGE_HOME_POP_ACTIVITY}Id42`;
  const isShownOn = [1, 1, 2, 3, 4].map(day => {
    jest.useFakeTimers({now: new Date(2026, 4, day, 9)});
    const isAllowed = checkCountStorage(key, 3);
    if (isAllowed) updateActivityModalStorage(key);
    return isAllowed;
  });
  expect(isShownOn).toEqual([true, false, true, true, false]);
  expect(checkCountStorage(key)).toBe(true);
});

test.each([
  ['2026-05-01 00:00:00', '2026-05-03 00:00:00', true],
  ['2026-05-02 09:00:00', '2026-05-03 00:00:00', false],
  ['2026-05-01 00:00:00', undefined, false],
])('an activity from %s to %s is running: %p', (start, end, runs) => {
  jest.useFakeTimers({now: new Date(2026, 4, 2, 9)});
  expect(isValidActivity(start, end)).toBe(runs);
});
