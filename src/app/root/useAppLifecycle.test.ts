import {act, renderHook} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import * as reminders from '@/app/components/classes/calendarReminder';
import {tokenModel} from '@/models/passport/tokenModel';
import {userModel} from '@/models/user/userModel';
import {useAppLifecycle} from './useAppLifecycle';

jest.mock('./agreedServices', () => ({startAgreedServices: jest.fn()}));
/** The app is opened again after some hours in the background. */
let mockReturn = () => {};
jest.mock('@/app/components/kit/hooks/useForegroundRefresh', () => ({
  useForegroundRefresh: (onReturn: () => void) => void (mockReturn = onReturn),
}));

const booked = [{id: 5, beginAt: 1_800_000_000}];

test.each([
  ['gets the classes that were booked elsewhere', {id: 7}, [[booked, 7]]],
  ['stays as it is while nobody knows whose classes they are', offline, []],
])('the phone’s calendar %s, and a clock that is set right meanwhile is noticed', async (_, child, changes) => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(reminders, 'hasCalendar').mockResolvedValue(true);
  const sync = jest.spyOn(reminders, 'syncCalendarReminder').mockReset().mockResolvedValue();
  const checkClock = jest.spyOn(userModel, 'checkClock').mockReset().mockImplementation();
  serve({'GET /graphql': {data: {incomingAppointments: booked}}, 'GET /s/user': child});
  signIn();
  tokenModel.clearRefreshInterval();
  const {unmount} = renderHook(useAppLifecycle);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(sync.mock.calls).toEqual(changes);
  expect(checkClock).toHaveBeenCalledTimes(1);
  await act(async () => mockReturn());
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(sync.mock.calls).toEqual([...changes, ...changes]);
  unmount();
  jest.useRealTimers();
});
