import {act, renderHook} from '@testing-library/react';
import {useAppState} from '@/app/components/kit/hooks/useAppState';
import {Toast} from '@/app/components/kit/toast/Toast';
import {checkCalendarPermission, checkCalendarPermissionIsOpen} from '@/app/components/permissions/permissions';
import {STORAGE_CALENDAR_AHEAD_MINUTE} from '@/constants/storageKeys';
import {chain} from '@/localization/catalogue';
import {storage} from '@/utils/storage';
import {useCalendarChoice} from './useCalendarChoice';

jest.mock('@/app/components/permissions/permissions');
jest.mock('@/app/components/kit/hooks/useAppState');
jest.mock('@react-navigation/native', () => ({
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

let access: boolean;
const allowCalendar = (isAllowed: boolean) => {
  access = isAllowed;
};
const stored = () => storage.load(STORAGE_CALENDAR_AHEAD_MINUTE);

async function open(minutes: number, isAllowed: boolean) {
  storage.save(STORAGE_CALENDAR_AHEAD_MINUTE, minutes, null);
  allowCalendar(isAllowed);
  const page = renderHook(() => useCalendarChoice());
  await act(async () => undefined);
  return {
    leave: page.unmount,
    shown: () => [page.result.current.minutes, page.result.current.isChanged],
    choose: (choice: number) => act(async () => void page.result.current.choose(choice)),
    switchApps: () => act(async () => jest.mocked(useAppState).mock.lastCall?.[0](true)),
  };
}

beforeEach(() => {
  jest.mocked(checkCalendarPermissionIsOpen).mockImplementation(async () => access);
  jest.mocked(checkCalendarPermission).mockImplementation(async tell => tell(access));
});

test('the choice is kept when the parent leaves', async () => {
  const page = await open(60, true);
  expect(page.shown()).toEqual([60, false]);
  await page.choose(480);
  expect([page.shown(), stored()]).toEqual([[480, true], 60]);
  page.leave();
  expect(stored()).toBe(480);
});

test('reminders that are turned on and off again stay off, though the first permission brought some', async () => {
  const page = await open(-1, true);
  jest.mocked(checkCalendarPermission).mockImplementation(async tell => {
    storage.save(STORAGE_CALENDAR_AHEAD_MINUTE, 10, null);
    tell(true);
  });
  await page.choose(10);
  await page.choose(-1);
  page.leave();
  expect(stored()).toBe(-1);
});

test('a parent hears when a full phone could not keep the choice', async () => {
  const page = await open(60, true);
  await page.choose(480);
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(Storage.prototype, 'setItem').mockImplementationOnce(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  const tell = jest.spyOn(Toast, 'showIcon');
  page.leave();
  expect(tell).toHaveBeenCalledWith(chain.common.modifyFail, 'fail');
  expect(stored()).toBe(60);
});

test('a look at another app changes nothing', async () => {
  const page = await open(60, true);
  await page.choose(-1);
  await page.switchApps();
  expect(page.shown()).toEqual([-1, true]);
  page.leave();
  expect(stored()).toBe(-1);
});

test.each([
  [-1, 10],
  [60, 60],
])('a calendar that was opened in the settings brings reminders: %i becomes %i', async (before, after) => {
  const page = await open(before, false);
  expect(page.shown()).toEqual([-1, false]);
  allowCalendar(true);
  await page.switchApps();
  expect(page.shown()).toEqual([after, true]);
  page.leave();
  expect(stored()).toBe(after);
});

test('without the calendar the switch goes off again', async () => {
  const page = await open(60, false);
  await page.choose(10);
  expect(page.shown()).toEqual([-1, false]);
  page.leave();
  expect(stored()).toBe(60);
});

test.each([
  [true, 10],
  [false, 60],
])('a parent who leaves while the phone asks: allowed %s', async (isAllowed, kept) => {
  const page = await open(60, false);
  let answer = () => {};
  jest.mocked(checkCalendarPermission).mockImplementation(
    tell =>
      new Promise(resolve => {
        answer = () => resolve(tell(isAllowed));
      }),
  );
  await page.choose(10);
  page.leave();
  expect(stored()).toBe(60);
  await act(async () => answer());
  expect(stored()).toBe(kept);
});
