import {EnterClassRetryModal} from '@/app/components/classes/classroom/EnterClassRetryModal';
import {Alert} from '@/app/components/kit/alert/Alert';
import {SheetStatus} from '@/app/components/schedule-action-sheet/params';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import * as navigation from '@/app/navigation/navigate';
import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {DurationId} from '@/constants/classTiming';
import {CourseSeriesId} from '@/constants/courses';
import {LessonType} from '@/constants/lessons';
import {RoomTypeId} from '@/constants/roomTypes';
import {APP_IDS} from '@/constants/subjects';
import type {AppointmentRecord} from '@/models/appointment/appointmentRecords';
import {device} from '@/platform/device';
import {nowSeconds} from '@/utils/dates';
import {bookedRules} from './bookedRules';

const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue();
jest.spyOn(navigation, 'push').mockImplementation(navigation.navigate);
const {ENGLISH, MATH, ART, ELOQUENCE, PIANO, MATH_K12, READ_SPECULATIVE, READ_TRAINING_CAMP} = APP_IDS;
const {FourStudent, OneToOne, Live, Hybrid, OnSite} = RoomTypeId;
const {Base, HybridBase, HybridEnlighten, TrainCamp, ReadBook1v1, SpecialPractice} = CourseSeriesId;

function booked(appId: APP_IDS, room = FourStudent, seriesId = Base, more: Partial<AppointmentRecord> = {}) {
  const beginAt = nowSeconds() + 3600;
  const lesson = {id: 5, name: '12', books: [{id: 7, name: 'Pond'}]};
  const course = {id: 6, name: '', nameEn: '', seriesId};
  return {id: 1, appId, beginAt, lesson, course, roomTypeV2: {id: room, name: ''}, ...more} as AppointmentRecord;
}

test.each([
  ['a lesson', booked(ENGLISH), 'LessonDetailPage', {lessonId: 5, courseId: 6, lessonType: undefined}],
  ['a live one', booked(ENGLISH, Live), 'LessonDetailPage', {lessonType: LessonType.LiveCourse}],
  ['a live one of art', booked(ART, Live), 'LessonDetailPage', {appId: ART, lessonType: LessonType.LiveCourse}],
  ['one from Hongkong', booked(ENGLISH, OneToOne, Base, {businessEntityId: BUSINESS_ENTITY_IDS.t_arvo_hongkong}), 'LessonDetailPage', {hideAppointmentEntry: true}], // prettier-ignore
  ['one at a school', booked(ENGLISH, OnSite), 'ClassLessonDetailPage', {lessonId: 5}],
  ['a book of starters', booked(ENGLISH, Hybrid, HybridEnlighten), 'PictureBookCoverPage', {id: 7}],
  ['special practice', booked(MATH, FourStudent, SpecialPractice), 'LessonDetailPage', {withoutAppointmentLimit: true}],
  ['a reading class', booked(READ_TRAINING_CAMP, Live, ReadBook1v1), 'PictureBookCoverPage', {id: 7, lessonId: 5}],
  ['piano', booked(PIANO), 'LessonListPage', {appId: PIANO, seriesId: Base}],
])('a card opens %s', (_, appointment, page, params) => {
  bookedRules(appointment).openerOf(appointment)!();
  expect(navigate.mock.calls).toEqual([[page, expect.objectContaining(params)]]);
});

test('only the page of a class from Hongkong has no booking', () => {
  bookedRules({appId: ENGLISH}).openerOf(booked(ENGLISH))!();
  expect(navigate.mock.lastCall![1]).not.toHaveProperty('hideAppointmentEntry', true);
});

test.each([
  ['a camp without books', booked(READ_TRAINING_CAMP, Live, TrainCamp)],
  ['starters at school who have no book', booked(ENGLISH, Hybrid, HybridEnlighten, {lesson: {id: 5, name: ''}})],
  ['starters at school', booked(MATH_K12, Hybrid, HybridEnlighten)],
])('a card opens nothing for %s', (_, appointment) =>
  expect(bookedRules(appointment).openerOf(appointment)).toBeUndefined(),
);

test.each([
  ['English', ENGLISH, {group: true, alone: true, camp: false, school: false}],
  ['thinking', MATH, {group: true, alone: false, camp: false, school: false}],
  ['art', ART, {group: true, alone: true, camp: false, school: false}],
  ['speech', ELOQUENCE, {group: true, alone: false, camp: false, school: false}],
  ['piano', PIANO, {group: true, alone: true, camp: false, school: false}],
  ['school math', MATH_K12, {group: true, alone: false, camp: false, school: true}],
  ['Chinese reading', READ_SPECULATIVE, {group: true, alone: true, camp: true, school: true}],
  ['picture books', READ_TRAINING_CAMP, {group: false, alone: false, camp: false, school: false}],
])('which classes families may move: %s', (_, appId, expected) => {
  const may = (room?: RoomTypeId, seriesId?: CourseSeriesId) =>
    bookedRules({appId}).canChange(booked(appId, room, seriesId));
  const {group, alone, camp, school} = expected;
  expect({group: may(), alone: may(OneToOne), camp: may(FourStudent, TrainCamp), school: may(FourStudent, HybridBase)}).toEqual({group, alone, camp, school}); // prettier-ignore
});

test.each([
  ['English', '3.9.9', true, ENGLISH],
  ['thinking', '4.0.0', false, MATH],
  ['art', '3.9.9', false, ART],
  ['art', '4.0.0', true, ART],
  ['picture books', '3.9.9', false, READ_TRAINING_CAMP],
  ['piano', '3.9.9', true, PIANO],
])('whether a class of %s can be entered with version %s of the app: %p', (_, version, isEntered, appId) => {
  jest.replaceProperty(device, 'nativeVersion', version);
  const enter = jest.spyOn(EnterClassRetryModal, 'show').mockReturnValue(undefined as never);
  const alert = jest.spyOn(Alert, 'show').mockImplementation();
  bookedRules({appId}).enter(booked(appId));
  expect([enter.mock.calls.length, alert.mock.calls.length]).toEqual(isEntered ? [1, 0] : [0, 1]);
  jest.restoreAllMocks();
});

test('a piano class can still be changed an hour before it begins', () => {
  const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockResolvedValue();
  const appointment = booked(PIANO, OneToOne, CourseSeriesId.Piano, {duration: {id: DurationId.Minutes50}});
  bookedRules(appointment).change(appointment);
  expect(sheet.mock.calls).toEqual([
    [expect.objectContaining({status: SheetStatus.BookedClass, appointmentId: 1, durationId: DurationId.Minutes50})],
  ]);
});
