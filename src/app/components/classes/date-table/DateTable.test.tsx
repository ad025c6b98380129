import {act, fireEvent, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import dayjs from 'dayjs';
import {chain} from '@/localization/catalogue';
import {DateTable} from './DateTable';

test('if class times can’t be loaded, no parent reads that there are none, and a tap tries again', async () => {
  jest.useFakeTimers({now: dayjs('2026-03-04T12:00').valueOf()});
  const answers = [offline, [{day: '2026-03-05', slots: ['19:30']}]];
  serve({'GET /s/schedules/plans': () => answers.shift()});
  const {emptyTitle} = chain.appointment;
  const {netError} = chain.common;
  const isShown = (...texts: string[]) => texts.map(text => screen.queryByText(text) !== null);

  render(<DateTable />);
  expect(isShown(emptyTitle, netError)).toEqual([false, false]);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(isShown(emptyTitle, netError)).toEqual([false, true]);
  fireEvent.click(screen.getByText(netError));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(isShown('19:30', netError)).toEqual([true, false]);
  fireEvent.click(screen.getByText('6'));
  expect(isShown('19:30', emptyTitle, netError)).toEqual([false, true, false]);
});
