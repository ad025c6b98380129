import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {AppointmentPage} from './AppointmentPage';

jest.mock('./sheetNavigation', () => ({
  ...jest.requireActual<object>('./sheetNavigation'),
  useSheetNavigation: () => ({goBack: () => undefined}),
}));

/** The service's id of a room for four children, and its ways to pay. */
const FOUR_SEATS = 2;
const [CREDITS, WALLET] = [0, 1];

test('a class is paid in the way that the parent has switched to', async () => {
  jest.useFakeTimers();
  const paid: unknown[] = [];
  serve({
    'GET /wallet/balance': {totalBalance: 100},
    // The family has no credits for other rooms.
    'GET /products/summary': ({query}) => ({left: query.roomType === FOUR_SEATS ? 3 : 0}),
    'POST /s/schedules/5/appointments': ({body}) => {
      paid.push(body);
      return {};
    },
  });
  const {creditPay, cashPay, confirmAppointment} = chain.appointment;
  const press = async (name: string) => {
    fireEvent.click(screen.getByText(name));
    // The price arrives, and is in sight for a moment.
    await act(() => jest.advanceTimersByTimeAsync(1));
    await act(() => jest.advanceTimersByTimeAsync(1000));
  };
  render(
    <AppointmentPage
      {...{appId: APP_IDS.ENGLISH, lessonId: 1, scheduleId: 5, scheduleBeginAt: 1_800_000_000, roomTypeId: FOUR_SEATS}}
      payType={WALLET}
      cashPayEnable
    />,
  );
  await press(creditPay);
  await press(confirmAppointment);
  await press(cashPay);
  await press(confirmAppointment);
  expect(paid).toMatchObject([{payByWallet: CREDITS}, {payByWallet: WALLET}]);
});

/** The service's ids of the school that teaches school maths, and of the length of a class. */
const [SCHOOL_MATHS, MINUTES_70] = [34, 4];

test.each([
  ['its room in English', {appId: APP_IDS.ENGLISH, roomTypeId: FOUR_SEATS}, '四人班 3月4日 18:00'],
  [
    'its length in school maths',
    {appId: APP_IDS.MATH_K12, businessEntityId: SCHOOL_MATHS, roomDurationId: MINUTES_70},
    '70分钟 3月4日 18:00',
  ],
  ['its time alone in art', {appId: APP_IDS.ART}, '3月4日 18:00'],
])('a parent reads which class is about to be booked: %s', (_, chosen, title) => {
  serve({'GET /products/summary': {left: 3}});
  const scheduleBeginAt = new Date('2026-03-04T18:00').getTime() / 1000;
  render(
    <AppointmentPage
      {...chosen}
      {...{lessonId: 1, scheduleId: 5, scheduleBeginAt}}
      payType={CREDITS}
      cashPayEnable={false}
    />,
  );
  expect(screen.getByRole('heading').textContent?.replace(/\s+/g, ' ')).toBe(title);
});
