import {CourseSeriesId} from '@/constants/courses';
import {RoomTypeId} from '@/constants/roomTypes';
import {APP_IDS} from '@/constants/subjects';
import {subjectLessonRules} from './subjectLessonRules';

const {ART, ELOQUENCE, MATH, MATH_K12, READ_SPECULATIVE} = APP_IDS;
const {Puzzle, Thinking} = CourseSeriesId;
const atSchool = {roomTypeId: RoomTypeId.Hybrid};
const booked = {appointment: {roomTypeV2: {id: RoomTypeId.FourStudent}}};
const alone = {appointment: {roomTypeV2: {id: RoomTypeId.OneToOne}}};

type Facts = Parameters<typeof subjectLessonRules>[0];
const rules = (facts: Partial<Facts>) => subjectLessonRules({appId: ART, isAdvised: false, isEnrolled: true, ...facts});

test.each<[string, Partial<Facts>, boolean]>([
  ['older art', {version: 0}, true],
  ['newer art that is not advised', {version: 1}, false],
  ['newer art that is advised, even at a school', {version: 1, isAdvised: true, ...atSchool}, true],
  ['puzzles that are advised', {appId: MATH, seriesId: Puzzle, version: 1, isAdvised: true}, true],
  ['puzzles that are not advised', {appId: MATH, seriesId: Puzzle, version: 1}, false],
  ['puzzles of a child with the older list', {appId: MATH, seriesId: Puzzle, version: 0, isAdvised: true}, false],
  ['older thinking', {appId: MATH, seriesId: Thinking, version: 0}, true],
  ['older thinking of a child with the newer list', {appId: MATH, seriesId: Thinking, version: 2}, false],
  ['school math', {appId: MATH_K12}, false],
  ['Chinese reading that is advised', {appId: READ_SPECULATIVE, isAdvised: true}, true],
  ['a summer lesson, even at a school', {appId: MATH_K12, isSummerActivity: true, ...atSchool}, true],
  ['a booked lesson', {isSummerActivity: true, ...booked}, false],
  ['a booked speech lesson, whose class can be moved', {appId: ELOQUENCE, ...booked}, true],
])('whether the page has a book button: %s', (_, facts, is) => expect(rules(facts).hasBookButton).toBe(is));

test.each<[string, Partial<Facts>, boolean, boolean]>([
  ['a small class', booked, true, true],
  ['a class at a school', {...booked, ...atSchool}, true, false],
  ['a finished class at a school', {...booked, ...atSchool, fromScheduleDone: true}, false, false],
  ['a one-to-one class', alone, true, true],
  ['a one-to-one class of thinking', {appId: MATH, ...alone}, true, false],
  ['a speech class at a school', {appId: ELOQUENCE, ...booked, ...atSchool}, true, true],
])('whether the booked class is shown, and can be changed: %s', (_, facts, hasCard, canChangeClass) =>
  expect(rules(facts)).toMatchObject({hasCard, canChangeClass}),
);

test.each([
  ['art', ART, true],
  ['school math', MATH_K12, true],
  ['Chinese reading', READ_SPECULATIVE, false],
  ['speech', ELOQUENCE, false],
])('whether `withoutAppointmentLimit` lets a child book who does not learn the course: %s', (_, appId, is) =>
  expect(rules({appId, isEnrolled: false, withoutAppointmentLimit: true}).canBook).toBe(is),
);
