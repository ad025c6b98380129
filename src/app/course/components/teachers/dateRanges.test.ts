import {APPOINTMENT_DURATIONS} from '@/constants/classTiming';
import {toDateRanges} from './dateRanges';

const HALF_AN_HOUR = APPOINTMENT_DURATIONS[0].id;

test('chosen times are sent as begin and end, earliest first', () =>
  expect(toDateRanges([1700003600, 1700000000], HALF_AN_HOUR)).toEqual([
    1700000000, 1700001800, 1700003600, 1700005400,
  ]));
