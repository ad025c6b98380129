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
import type {HeldClass} from './heldClass';
import {bookReportUrl, openReport} from './openReport';

const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue();
jest.spyOn(navigation, 'push').mockImplementation(navigation.navigate);
const {ENGLISH, MATH, ART, ELOQUENCE, PIANO, MATH_K12, READ_SPECULATIVE, READ_TRAINING_CAMP} = APP_IDS;
const {FourStudent, OneToOne, OnSite, Live} = RoomTypeId;
const {Base, HybridBase, HybridEnlighten, Enlighten, Reach, Advance1v1, PhonicsDaily, ReadBook1v1} = CourseSeriesId;
const {ReadTrainingCamp, Evaluation, SpecialPractice} = CourseSeriesId;

type More = Partial<HeldClass> & {seriesId?: CourseSeriesId; room?: RoomTypeId; isUnit?: boolean; daysAgo?: number};

function held(appId: APP_IDS, {seriesId = Base, room = FourStudent, isUnit, daysAgo = 1, ...more}: More = {}) {
  const beginAt = nowSeconds() - daysAgo * 24 * 3600;
  const lesson = {id: 5, name: '12', review: isUnit, books: [{id: 7, name: 'Pond'}]};
  const course = {id: 6, name: '', nameEn: '', seriesId};
  const progress = {lessonId: 5, roomId: 90};
  return {id: 1, roomId: 9, appId, beginAt, lesson, course, progress, roomTypeV2: {id: room}, ...more} as HeldClass;
}

const pays = {isVip: true, canRead: true};
const paysNot = {isVip: false, canRead: false};

beforeEach(() => navigate.mockClear());

test.each([
  ['a lesson', held(ENGLISH, {klassId: 3}), 'LessonDetailPage', {lessonId: 5, courseId: 6, classId: 3}],
  ['a live one', held(ENGLISH, {room: Live}), 'LessonDetailPage', {lessonType: LessonType.LiveCourse}],
  ['one at a school', held(ENGLISH, {room: OnSite}), 'ClassLessonDetailPage', {lessonId: 5}],
  ['a starter book', held(ENGLISH, {seriesId: HybridEnlighten}), 'PictureBookCoverPage', {id: 7}],
  ['special practice', held(MATH, {seriesId: SpecialPractice}), 'LessonDetailPage', {withoutAppointmentLimit: true}],
  ['art with its work', held(ART, {worksReviewStatus: WORKS_STATUS.RESUBMIT}), 'LessonDetailPage', {fromScheduleDone: true, creationStatus: expect.objectContaining({roomId: 9, status: WORKS_STATUS.RESUBMIT})}], // prettier-ignore
  ['speech with its class', held(ELOQUENCE, {teacherId: 4}), 'LessonDetailPage', {teacherId: 4, roomId: 9}],
  ['a picture book', held(READ_TRAINING_CAMP, {seriesId: ReadTrainingCamp}), 'PictureBookCoverPage', {id: 7, lessonId: 5}], // prettier-ignore
])('a card opens %s', (_, row, page, params) => {
  finishedRules(row).openerOf(row, pays)!();
  expect(navigate.mock.calls).toEqual([[page, expect.objectContaining(params)]]);
});

test('a card opens nothing for piano, and no picture book that is not paid', () => {
  const [piano, book] = [held(PIANO), held(READ_TRAINING_CAMP, {seriesId: ReadTrainingCamp})];
  expect(finishedRules(piano).openerOf(piano, pays)).toBeUndefined();
  finishedRules(book).openerOf(book, paysNot)!();
  expect(navigate).not.toHaveBeenCalled();
});

test.each([
  ['English', held(ENGLISH), [TestLink, ReportLink]],
  ['English at a school', held(ENGLISH, {room: OnSite}), [TestLink]],
  ['English for many', held(ENGLISH, {room: Live}), [TestLink]],
  ['starters', held(ENGLISH, {seriesId: Enlighten}), []],
  ['daily phonics', held(READ_TRAINING_CAMP, {seriesId: PhonicsDaily}), [TestLink]],
  ['thinking', held(MATH), [ReportLink]],
  ['art', held(ART), [RecapLink, WorksLink]],
  ['speech', held(ELOQUENCE), [HomeworkLink, ReportLink]],
  ['a unit of speech', held(ELOQUENCE, {isUnit: true}), [ReportLink]],
  ['piano', held(PIANO), [ReportLink]],
  ['school math', held(MATH_K12), [ExerciseLink, ReportLink]],
  ['Chinese reading at a school', held(READ_SPECULATIVE, {room: OnSite}), [HomeworkLink]],
  ['a picture book', held(READ_TRAINING_CAMP, {seriesId: ReadTrainingCamp}), []],
  ['a picture book one to one', held(READ_TRAINING_CAMP, {seriesId: ReadBook1v1}), [ReportLink]],
])('after a class of %s the card offers its links', (_, row, links) =>
  expect(finishedRules(row).linksOf(row)).toEqual(links),
);

test.each([
  ['English', held(ENGLISH, {daysAgo: 29.9}), 90, 90],
  ['English after a month', held(ENGLISH, {daysAgo: 30}), undefined, undefined],
  ['thinking', held(MATH), undefined, undefined],
  ['art', held(ART), 90, undefined],
  ['speech', held(ELOQUENCE), 90, undefined],
  ['piano', held(PIANO, {hasReplay: true}), 9, undefined],
  ['piano without a recording', held(PIANO), undefined, undefined],
  ['school math', held(MATH_K12, {daysAgo: 30.9}), 90, undefined],
  ['school math after a month', held(MATH_K12, {daysAgo: 31}), undefined, undefined],
  ['Chinese reading', held(READ_SPECULATIVE), 9, undefined],
  ['Chinese reading without a recording', held(READ_SPECULATIVE, {progress: undefined}), undefined, undefined],
  ['a picture book', held(READ_TRAINING_CAMP, {seriesId: ReadTrainingCamp}), 9, undefined],
])('whether %s can be watched again', (_, row, paid, unpaid) => {
  const {replayOf} = finishedRules(row);
  expect([replayOf(row, pays), replayOf(row, paysNot)]).toEqual([paid, unpaid]);
});

test.each([
  ['a unit', held(ENGLISH, {isUnit: true, isAbsent: true}), 'UnitReportPage', false],
  ['a missed class', held(ENGLISH, {isAbsent: true, seriesId: Reach}), 'AbsentPage', true],
  ['an advanced class', held(ENGLISH, {seriesId: Advance1v1, review: {id: 1}}), 'ReachClassedReportPage', true],
  ['advanced speech', held(ELOQUENCE, {seriesId: Reach}), 'ReachClassedReportPage', true],
  ['a written report', held(MATH_K12, {review: {id: 1}}), 'ClassedReportPage', true],
  ['one to one', held(ENGLISH, {room: OneToOne, review: {id: 1}}), 'ClassedReportPage', true],
  ['one that is being written', held(ENGLISH), 'TeacherMarkingPage', false],
  ['the end of a piano unit', held(PIANO, {isUnit: true, review: {id: 1}}), 'ClassedReportPage', true],
])('the report of %s opens its page', (_, row, page, isRead) => {
  storage.clearIds(REPORT_WATCH_STORAGE);
  openReport(row);
  expect(navigate.mock.calls.map(([name]) => name)).toEqual([page]);
  expect(storage.ids(REPORT_WATCH_STORAGE)).toEqual(isRead ? ['9'] : []);
});

test('hybrid and evaluation classes have no menu', () => {
  const rows = [held(ENGLISH, {seriesId: HybridBase}), held(READ_TRAINING_CAMP, {seriesId: Evaluation}), held(ENGLISH)];
  expect(rows.map(row => finishedRules(row).hasMenu(row))).toEqual([false, false, true]);
});

test('the address of a picture book report names class, child and lesson', () =>
  expect(bookReportUrl(4096, 1, 300)).toMatch(/\/report\/report\.html\?topBar=1&q=1000_1_12c$/));
