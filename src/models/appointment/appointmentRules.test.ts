import {DurationId} from '@/constants/classTiming';
import {COUNTRY_CN, COUNTRY_MN, setCountryByKey} from '@/constants/countries';
import {CourseSeriesId} from '@/constants/courses';
import {LessonType} from '@/constants/lessons';
import {RoomTypeId} from '@/constants/roomTypes';
import {nowSeconds} from '@/utils/dates';
import type {AppointmentRecord} from './appointmentRecords';
import {
  canOperatorOneToOneAppointment,
  disableAppointment,
  getAppointment,
  getDurationId,
  isAttendAppointment,
} from './appointmentRules';

const {Live, FourStudent, SmallClass, OnSite, OneToOne} = RoomTypeId;
const {Minutes25, Minutes30} = DurationId;

beforeEach(() => jest.useFakeTimers());

test.each([
  ['a second too early', 601, 0, false],
  ['ten minutes before', 600, undefined, true],
  ['long after the start', -7200, 0, true],
  ["with a device that is ahead of the service's clock", 590, 30, false],
  ['with one that is behind', 620, -30, true],
])('a class may be entered %s: %i s before it, the clock off by %p', (_, seconds, timestampDiff, isOpen) =>
  expect(isAttendAppointment({beginAt: nowSeconds() + seconds}, timestampDiff)).toBe(isOpen),
);

test.each([
  ['a day and a second before it', 86_401, true],
  ['a day before it', 86_400, false],
])('a one-to-one class can still be cancelled or given to another teacher %s: %i s, %p', (_, seconds, canChange) =>
  expect(canOperatorOneToOneAppointment(nowSeconds() + seconds)).toBe(canChange),
);

test.each([
  ['a live lesson', LessonType.LiveCourse, 1],
  ['a public one', LessonType.PublicCourse, 1],
  ['one to one', LessonType.OneToOneCourse, 3],
  ['any other', undefined, 3],
])('the booking of a lesson is found: %s', (_, lessonType, id) => {
  const all = [
    {id: 0, lesson: {id: 7}, roomTypeV2: null},
    {id: 1, lesson: {id: 7}, roomTypeV2: {id: Live}},
    {id: 2, lesson: {id: 8}, roomTypeV2: {id: FourStudent}},
    {id: 3, lesson: {id: 7}, roomTypeV2: {id: SmallClass}},
  ] as AppointmentRecord[];
  expect(getAppointment(all, 7, lessonType)?.id).toBe(id);
});

test.each([
  [[[Minutes25]], Minutes25],
  [[[Minutes30, Minutes25]], Minutes30],
  [[[0, Minutes25]], Minutes30],
  [[], Minutes30],
  [{[OneToOne]: [Minutes25], [FourStudent]: [Minutes30]}, Minutes25],
  [{[FourStudent]: [Minutes25]}, Minutes30],
  [undefined, Minutes30],
])('if the lengths %j are offered, a one-to-one class is booked with length %i', (offered, durationId) =>
  expect(getDurationId(offered, OneToOne)).toBe(durationId),
);

test.each([
  [COUNTRY_CN, FourStudent, CourseSeriesId.Base, false],
  [COUNTRY_CN, OnSite, CourseSeriesId.Base, true],
  [COUNTRY_CN, FourStudent, CourseSeriesId.Reach, true],
  [COUNTRY_MN, FourStudent, CourseSeriesId.Base, true],
])('%s, room %i, series %i: not booked by parents is %p', (country, room, series, isDisabled) => {
  setCountryByKey(country);
  expect(disableAppointment(room, series)).toBe(isDisabled);
});
