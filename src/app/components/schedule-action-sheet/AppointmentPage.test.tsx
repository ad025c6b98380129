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
    'GET /products/summary': {left: 3},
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
