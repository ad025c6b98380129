import {act, fireEvent, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import dayjs from 'dayjs';
import {useState} from 'react';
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

test('a parent chooses single times or all those of a day, and sees which day is open', async () => {
  jest.useFakeTimers({now: dayjs('2026-03-04T12:00').valueOf()});
  serve({
    'GET /s/schedules/plans': [
      {day: '2026-03-05', slots: ['18:00', '19:30']},
      {day: '2026-03-06', slots: ['20:00', '21:00']},
    ],
  });
  function Table() {
    const [slots, setSlots] = useState<number[]>([]);
    return <DateTable dateRanges={slots} onDateChange={setSlots} />;
  }
  const {container} = render(<Table />);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  const press = (text: string) => {
    fireEvent.click(screen.getByText(text));
    const marked = container.querySelectorAll('[aria-pressed=true], [aria-checked=true]');
    return [...marked].map(({textContent}) => textContent);
  };
  const {selectAll} = chain.appointment;
  expect(press('18:00')).toEqual(['5', '18:00']);
  expect(press('6')).toEqual(['6']);
  expect(press(selectAll)).toEqual(['6', '20:00', '21:00', selectAll]);
  expect(press('20:00')).toEqual(['6', '21:00']);
  expect(press('5')).toEqual(['5', '18:00']);
  expect(press('今')).toEqual(['今']);
});
