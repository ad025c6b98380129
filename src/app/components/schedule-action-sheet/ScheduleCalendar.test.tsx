import {render, screen} from '@testing-library/react';
import dayjs from 'dayjs';
import {ScheduleCalendar} from './ScheduleCalendar';

test('the calendar marks the day whose classes are shown, and no other', () => {
  jest.useFakeTimers({now: new Date('2026-03-04T09:00')});
  const draw = (date: string) => <ScheduleCalendar scheduleDate={dayjs(date)} onDateChange={() => undefined} />;
  const {rerender} = render(draw('2026-03-05'));
  rerender(draw('2026-03-11'));
  const isMarked = ({firstElementChild: circle}: HTMLElement) => getComputedStyle(circle!).opacity === '1';
  const marked = screen.getAllByRole('button').filter(isMarked);
  expect(marked.map(day => day.textContent)).toEqual(['11']);
});
