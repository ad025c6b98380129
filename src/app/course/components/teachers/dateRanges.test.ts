import {DurationId} from '@/constants/classTiming';
import {toDateRanges} from './dateRanges';

test('chosen times are sent as begin and end, earliest first', () =>
  expect(toDateRanges([1700003600, 1700000000], DurationId.Minutes30)).toEqual([
    1700000000, 1700001800, 1700003600, 1700005400,
  ]));
