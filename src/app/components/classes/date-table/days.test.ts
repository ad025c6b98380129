import dayjs from 'dayjs';
import {makeDays, slotsByDay, toggleAll} from './days';

const at = (time: string) => dayjs(time).unix();

test.each([
  ['Sunday', '2026-03-15 23:59', '2026-03-09', '2026-03-22'],
  ['Monday', '2026-03-16 00:00', '2026-03-16', '2026-03-29'],
])('on a %s the two weeks begin with the Monday before', (_, now, first, last) => {
  const days = makeDays(14, dayjs(now));
  expect([days.length, days[0], days.at(-1)]).toEqual([14, at(first), at(last)]);
});

test('slots stand in order under their own day', () => {
  const plans = [
    {day: '2026-03-16', slots: ['19:30', '09:00']},
    {day: '2026-03-17', slots: ['00:00']},
  ];
  expect([...slotsByDay(plans)]).toEqual([
    [at('2026-03-16'), [at('2026-03-16 09:00'), at('2026-03-16 19:30')]],
    [at('2026-03-17'), [at('2026-03-17')]],
  ]);
});

test('"select all" fills a day up, and empties a full one, without touching other days', () => {
  expect(toggleAll([9, 1], [1, 2])).toEqual([9, 1, 2]);
  expect(toggleAll([9, 1, 2], [1, 2])).toEqual([9]);
});
