import {toDateRanges} from './dateRanges';

test('chosen times go out as begin and end, earliest first', () =>
  expect(toDateRanges([1700003600, 1700000000], 1)).toEqual([1700000000, 1700001800, 1700003600, 1700005400]));
