import {serve} from '@test/serve';
import * as navigation from '@/app/navigation/navigate';
import {CourseSeriesId} from '@/constants/courses';
import {WORKS_STATUS} from '@/constants/homework';
import {LessonType} from '@/constants/lessons';
import {RoomTypeId} from '@/constants/roomTypes';
import {APP_IDS} from '@/constants/subjects';
import {storage} from '@/utils/storage';
import {REPORT_WATCH_STORAGE} from '@/constants/storageKeys';
import {nowSeconds} from '@/utils/dates';
import {finishedRules} from './finishedRules';
import {ExerciseLink, HomeworkLink, RecapLink, ReportLink, TestLink, WorksLink} from './FinishedLinks';
import type {FinishedClass} from './finishedClass';
import {bookReportUrl, openReport} from './openReport';

const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue();
jest.spyOn(navigation, 'push').mockImplementation(navigation.navigate);
const {ENGLISH, MATH, ART, ELOQUENCE, PIANO, MATH_K12, READ_SPECULATIVE, READ_TRAINING_CAMP} = APP_IDS;
const {FourStudent, OneToOne, OnSite, Live} = RoomTypeId;
const {Base, HybridBase, HybridEnlighten, Enlighten, Reach, Advance1v1, PhonicsDaily, ReadBook1v1} = CourseSeriesId;
const {ReadTrainingCamp, Evaluation, SpecialPractice} = CourseSeriesId;

type More = Partial<FinishedClass> & {seriesId?: CourseSeriesId; room?: RoomTypeId; isUnit?: boolean; daysAgo?: number};

function classOf(appId: APP_IDS, {seriesId = Base, room = FourStudent, isUnit, daysAgo = 1, ...more}: More = {}) {
  const beginAt = nowSeconds() - daysAgo * 24 * 3600;
  const lesson = {id: 5, name: '12', review: isUnit, books: [{id: 7, name: 'Pond'}]};
  const course = {id: 6, name: '', nameEn: '', seriesId};
  const progress = {lessonId: 5, roomId: 90};
  return {id: 1, roomId: 9, appId, beginAt, lesson, course, progress, roomTypeV2: {id: room}, ...more} as FinishedClass;
}

const member = {isVip: true, canRead: true};
const nonMember = {isVip: false, canRead: false};

test.each([
  ['a lesson', classOf(ENGLISH, {klassId: 3}), 'LessonDetailPage', {lessonId: 5, courseId: 6, classId: 3}],
  ['a live one', classOf(ENGLISH, {room: Live}), 'LessonDetailPage', {lessonType: LessonType.LiveCourse}],
  ['one at a school', classOf(ENGLISH, {room: OnSite}), 'ClassLessonDetailPage', {lessonId: 5}],
  ['a starter book', classOf(ENGLISH, {seriesId: HybridEnlighten}), 'PictureBookCoverPage', {id: 7}],
  ['special practice', classOf(MATH, {seriesId: SpecialPractice}), 'LessonDetailPage', {withoutAppointmentLimit: true}],
  ['art with its work', classOf(ART, {worksReviewStatus: WORKS_STATUS.RESUBMIT}), 'LessonDetailPage', {fromScheduleDone: true, creationStatus: expect.objectContaining({roomId: 9, status: WORKS_STATUS.RESUBMIT})}], // prettier-ignore
  ['speech with its class', classOf(ELOQUENCE, {teacherId: 4}), 'LessonDetailPage', {teacherId: 4, roomId: 9}],
  ['a picture book', classOf(READ_TRAINING_CAMP, {seriesId: ReadTrainingCamp}), 'PictureBookCoverPage', {id: 7, lessonId: 5}], // prettier-ignore
])('a card opens %s', (_, row, page, params) => {
  finishedRules(row).openerOf(row, member)!();
  expect(navigate.mock.calls).toEqual([[page, expect.objectContaining(params)]]);
});

test('a card opens nothing for piano and for starters at a school, and no picture book that is not paid', () => {
  const book = classOf(READ_TRAINING_CAMP, {seriesId: ReadTrainingCamp});
  for (const row of [classOf(PIANO), classOf(MATH, {seriesId: HybridEnlighten})])
    expect(finishedRules(row).openerOf(row, member)).toBeUndefined();
  finishedRules(book).openerOf(book, nonMember)!();
  expect(navigate).not.toHaveBeenCalled();
});

test.each([
  ['English', classOf(ENGLISH), [TestLink, ReportLink]],
  ['English at a school', classOf(ENGLISH, {room: OnSite}), [TestLink]],
  ['English for many', classOf(ENGLISH, {room: Live}), [TestLink]],
  ['starters', classOf(ENGLISH, {seriesId: Enlighten}), []],
  ['daily phonics', classOf(READ_TRAINING_CAMP, {seriesId: PhonicsDaily}), [TestLink]],
  ['thinking', classOf(MATH), [ReportLink]],
  ['art', classOf(ART), [RecapLink, WorksLink]],
  ['speech', classOf(ELOQUENCE), [HomeworkLink, ReportLink]],
  ['speech at a school', classOf(ELOQUENCE, {room: OnSite}), [HomeworkLink]],
  ['a unit of speech', classOf(ELOQUENCE, {isUnit: true}), [ReportLink]],
  ['piano', classOf(PIANO), [ReportLink]],
  ['school math', classOf(MATH_K12), [ExerciseLink, ReportLink]],
  ['Chinese reading at a school', classOf(READ_SPECULATIVE, {room: OnSite}), [HomeworkLink]],
  ['a picture book', classOf(READ_TRAINING_CAMP, {seriesId: ReadTrainingCamp}), []],
  ['a picture book one to one', classOf(READ_TRAINING_CAMP, {seriesId: ReadBook1v1}), [ReportLink]],
])('after a class of %s the card offers its links', (_, row, links) =>
  expect(finishedRules(row).linksOf(row)).toEqual(links),
);

// The room whose recording a paying family can watch, and the one for a family that doesn't pay.
test.each([
  ['English', classOf(ENGLISH, {daysAgo: 29.9}), 90, 90],
  ['English after a month', classOf(ENGLISH, {daysAgo: 30}), undefined, undefined],
  ['thinking', classOf(MATH), undefined, undefined],
  ['art', classOf(ART), 90, undefined],
  ['speech', classOf(ELOQUENCE), 90, undefined],
  ['piano', classOf(PIANO, {hasReplay: true}), 9, undefined],
  ['piano without a recording', classOf(PIANO), undefined, undefined],
  ['school math', classOf(MATH_K12, {daysAgo: 30.9}), 90, undefined],
  ['school math after a month', classOf(MATH_K12, {daysAgo: 31}), undefined, undefined],
  ['Chinese reading', classOf(READ_SPECULATIVE), 9, undefined],
  ['Chinese reading without a recording', classOf(READ_SPECULATIVE, {progress: undefined}), undefined, undefined],
  ['a picture book', classOf(READ_TRAINING_CAMP, {seriesId: ReadTrainingCamp}), 9, undefined],
])('whether %s can be watched again', (_, row, paid, unpaid) => {
  const {replayOf} = finishedRules(row);
  expect([replayOf(row, member), replayOf(row, nonMember)]).toEqual([paid, unpaid]);
});

test.each([
  ['a unit', classOf(ENGLISH, {isUnit: true, isAbsent: true}), 'UnitReportPage', false],
  ['a missed class', classOf(ENGLISH, {isAbsent: true, seriesId: Reach}), 'AbsentPage', true],
  ['an advanced class', classOf(ENGLISH, {seriesId: Advance1v1, review: {id: 1}}), 'ReachClassedReportPage', true],
  ['advanced speech', classOf(ELOQUENCE, {seriesId: Reach}), 'ReachClassedReportPage', true],
  ['a class that the teacher has written about', classOf(MATH_K12, {review: {id: 1}}), 'ClassedReportPage', true],
  ['a one-to-one class', classOf(ENGLISH, {room: OneToOne, review: {id: 1}}), 'ClassedReportPage', true],
  ['a class that the teacher has not written about yet', classOf(ENGLISH), 'TeacherMarkingPage', false],
  ['the end of a piano unit', classOf(PIANO, {isUnit: true, review: {id: 1}}), 'ClassedReportPage', true],
])('the report of %s opens its page', (_, row, page, isRead) => {
  storage.clearIds(REPORT_WATCH_STORAGE);
  openReport(row);
  expect(navigate.mock.calls.map(([name]) => name)).toEqual([page]);
  expect(storage.ids(REPORT_WATCH_STORAGE)).toEqual(isRead ? ['9'] : []);
});

test.each([
  ['is read on the web', {review: {id: 1}}, 'WebPage', ['9']],
  ['is still to come', undefined, 'TeacherMarkingPage', []],
])('the report of a picture book %s', async (_, written, page, read) => {
  storage.clearIds(REPORT_WATCH_STORAGE);
  serve({'GET /rooms/9/review': written, 'GET /s/user': {id: 7}});
  openReport(classOf(READ_TRAINING_CAMP, {seriesId: ReadBook1v1}));
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(navigate.mock.calls.map(([name]) => name)).toEqual([page]);
  expect(storage.ids(REPORT_WATCH_STORAGE)).toEqual(read);
});

test('hybrid and evaluation classes have no menu', () => {
  const rows = [
    classOf(ENGLISH, {seriesId: HybridBase}),
    classOf(READ_TRAINING_CAMP, {seriesId: Evaluation}),
    classOf(ENGLISH),
  ];
  expect(rows.map(row => finishedRules(row).hasMenu(row))).toEqual([false, false, true]);
});

test('the address of a picture book report names class, child and lesson', () =>
  expect(bookReportUrl(4096, 1, 300)).toMatch(/\/report\/report\.html\?topBar=1&q=1000_1_12c$/));
