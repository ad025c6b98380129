import {makeBirthdayData} from '@/utils/birthdays';
import {keepValid, makeWheels, rowAt} from './wheels';

const today = new Date(2026, 2, 10);
const birthdays = makeBirthdayData(today);

test.each([
  ['a date that exists stays', [2024, 2, 29], [2024, 2, 29]],
  ['a leap day in another year', [2023, 2, 29], [2023, 2, 1]],
  ['a month that has not come yet', [2026, 12, 5], [2026, 1, 5]],
  ['missing later wheels', [2024], [2024, 1, 1]],
  ['a year before the list begins', [1999, 5, 5], [1999, 5, 5]],
  ['what lies beyond the last wheel', [2024, 1, 1, 7], [2024, 1, 1, 7]],
])('the values of the wheels after a choice: %s', (_, values, valid) =>
  expect(keepValid(birthdays, values)).toEqual(valid),
);

test('a row without children shows those of the first row', () => {
  const rooms = [{value: 1}, {value: 2}];
  const wheels = makeWheels([{value: 'a', children: rooms}, {value: 'b'}], ['b']);
  expect(wheels[1]).toBe(rooms);
});

test.each([
  ['half way', 20, 0],
  ['past half way', 21, 1],
  ['beyond the last row', 400, 4],
  ['half a row above the first', -20, undefined],
])('a wheel let go %s', (_, offset, row) => expect(rowAt(offset, 40, 5)).toBe(row));
