import {act, fireEvent, render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {PayPanel} from './PayPanel';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('taps that were meant for the previous page pay nothing', () => {
  const onPay = jest.fn();
  render(
    <PayPanel
      fetchState={{showContent: true}}
      picture={0}
      pictureHeight={100}
      leftName=""
      left=""
      isEnough
      lack=""
      onPay={onPay}>
      {null}
    </PayPanel>,
  );
  const press = () => fireEvent.click(screen.getByRole('button', {name: chain.appointment.confirmAppointment}));
  press();
  act(() => jest.advanceTimersByTime(900));
  press();
  expect(onPay).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(100));
  press();
  expect(onPay).toHaveBeenCalledTimes(1);
});
