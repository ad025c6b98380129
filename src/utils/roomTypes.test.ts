import {CourseSeriesId} from '@/constants/courses';
import {RoomTypeId} from '@/constants/roomTypes';
import {canShowChangeAndCancelAppoint, canShowReport, getLessonType, getRoomTypeName} from './roomTypes';

const {Live, SmallClass, FourStudent, OneToOne, NineStudent, RecordPlay, Hybrid, TwentyStudent} = RoomTypeId;
const {Subject, TrainCamp, PhonicsDaily, Base} = CourseSeriesId;
const at = (date: string) => Date.parse(date) / 1000;

test.each([
  ['a room with the id 0', SmallClass, undefined, undefined, 'roomType.oneStudent'],
  ['a recorded class', RecordPlay, undefined, undefined, 'roomType.oneToOne'],
  ['a room without a name', NineStudent, undefined, undefined, 'roomType.default'],
  ['a live class', Live, undefined, undefined, 'roomType.live'],
  ['a public class of early 2020', Live, at('2020-02-10'), Subject, 'roomType.public'],
  ['the same a year later', Live, at('2021-02-10'), Subject, 'roomType.live'],
])('%s is named', (_, room, beginAt, series, name) => expect(getRoomTypeName(room, beginAt, series)).toBe(name));

// A missed class can be booked again from its page, unless it was one to one.
test.each([
  ['one to one', OneToOne, 'oneToOneCourse'],
  ['live', Live, 'liveCourse'],
  ['neither', FourStudent, undefined],
])('a class is recognized as %s', (_, room, type) => expect(getLessonType(room)).toBe(type));

test.each([
  ['a reading camp with a review', Live, TrainCamp, true, true],
  ['one without', Live, TrainCamp, false, false],
  ['a live class of another series', Live, Base, true, false],
  ['daily phonics', FourStudent, PhonicsDaily, true, false],
  ['a small class', FourStudent, Base, false, true],
  ['a class of twenty', TwentyStudent, Base, false, false],
  ['a class at a school', Hybrid, Base, false, false],
])('the report of %s', (_, room, series, isReview, isShown) =>
  expect(canShowReport(room, series, isReview)).toBe(isShown),
);

test('classes of a camp or at a school are not moved', () =>
  expect([
    canShowChangeAndCancelAppoint(FourStudent, Base),
    canShowChangeAndCancelAppoint(FourStudent, TrainCamp),
    canShowChangeAndCancelAppoint(Hybrid, Base),
  ]).toEqual([true, false, false]));
