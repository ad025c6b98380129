import {act, fireEvent, render, screen} from '@testing-library/react';
import {CountdownButton, type Countdown} from './CountdownButton';

test('the next code can be asked for a minute after the last, or at once if the service refused', () => {
  jest.useFakeTimers();
  const asked: Countdown[] = [];
  const {unmount} = render(
    <CountdownButton
      enable
      placeholder="Get code"
      onSend={countdown => {
        asked.push(countdown);
        countdown.start();
      }}
    />,
  );
  const press = () => fireEvent.click(screen.getByRole('button'));
  const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

  press();
  press();
  pass(10);
  // The phone stops the app's timers while the parent reads the message.
  jest.setSystemTime(Date.now() + 40_000);
  pass(10);
  expect(screen.getByText('0s')).toBeTruthy();
  press();
  expect(asked).toHaveLength(1);
  pass(1);
  screen.getByText('Get code');
  press();
  act(() => asked[1].fail());
  press();
  expect(asked).toHaveLength(3);

  // An answer that comes after the form has been left starts nothing.
  unmount();
  asked[2].start();
  expect(jest.getTimerCount()).toBe(0);
});
