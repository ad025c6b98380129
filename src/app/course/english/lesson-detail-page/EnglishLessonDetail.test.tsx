import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import * as classroom from '@/app/components/classes/classroom/enterClassroom';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {Toast} from '@/app/components/kit/toast/Toast';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import {chain} from '@/localization/catalogue';
import {resetStore} from '@/models/core/Model';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {EnglishLessonDetail} from './EnglishLessonDetail';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

/** The service's ids of the general English courses, and of those that are taught at a school. */
const [GENERAL, AT_SCHOOL] = [1, 18];
/** The service's id of classrooms at a school. */
const SCHOOL_ROOM = 15;

/** The service's id of a room for four children. */
const FOUR_SEATS = 2;
const beginAt = new Date('2999-03-04T16:30').getTime() / 1000;
/** The service's numbers for teachers of classes. */
const [CHINESE, FOREIGN] = [1, 0];
const inClass = {id: 1, beginAt, room: {id: 3, maxStudent: 4}, roomTypeV2: {id: FOUR_SEATS}};

type Opened = {lessonId: number; enabled: boolean; seriesId: number; params?: object; booked?: object[]};

test.each<[string, Opened, Record<'sheets' | 'refusals' | 'homework' | 'classes', number>]>([
  [
    'of the course that its child learns, which it opens to book it',
    {lessonId: 5, enabled: true, seriesId: GENERAL, params: {showScheduleSheet: true}},
    {sheets: 2, refusals: 0, homework: 0, classes: 0},
  ],
  [
    'of another course',
    {lessonId: 6, enabled: false, seriesId: GENERAL},
    {sheets: 0, refusals: 1, homework: 0, classes: 0},
  ],
  [
    'that is taught at a school',
    {lessonId: 7, enabled: true, seriesId: AT_SCHOOL, params: {roomTypeId: SCHOOL_ROOM}},
    {sheets: 0, refusals: 0, homework: 1, classes: 0},
  ],
  [
    'that it has booked',
    {lessonId: 8, enabled: true, seriesId: GENERAL, booked: [inClass]},
    {sheets: 0, refusals: 0, homework: 0, classes: 1},
  ],
])('what a family can do with a lesson %s', async (_, {lessonId, enabled, seriesId, params, booked = []}, expected) => {
  resetStore();
  signIn();
  const course = {id: 3, name: 'English', seriesId};
  const lesson = {
    id: lessonId,
    name: 'At the table',
    story: 'A family has dinner.',
    chapter: {id: 1, index: 0, course},
  };
  serve({
    'GET /courses/lessons/*': lesson,
    'GET /s/progress/courses/3/lessons/*': {lessonId, status: 'book'},
    'GET /s/progress/courses/3': [],
    'GET /s/progress/courses': [{id: 3, seriesId, enabled}],
    'GET /s/appointments/reviews': [],
    'GET /s/graphql': {data: {incomingAppointments: booked.map(one => ({...one, lesson, course}))}},
    'GET /s/user': {id: 1},
  });
  await userCourseListModel.getCourseList(false);
  const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockClear().mockResolvedValue();
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  render(<EnglishLessonDetail courseId={3} lessonId={lessonId} {...params} />, {wrapper: OverlayHost});
  await screen.findByText('A family has dinner.');
  const [book] = screen.queryAllByText(chain.lessonStatus.book);
  if (book) fireEvent.click(book);
  const homework = screen.queryAllByRole('button', {name: chain.lesson.clockIn}).length;
  const classes = screen.queryAllByText('16:30').length;
  expect({sheets: sheet.mock.calls.length, refusals: toast.mock.calls.length, homework, classes}).toEqual(expected);
  if (expected.sheets) expect(sheet.mock.lastCall![0]).toMatchObject({lessonId, courseId: 3, seriesId});
});

test('a child watches its class again, with the teacher that it chooses', async () => {
  resetStore();
  signIn();
  const enter = jest.spyOn(classroom, 'enterClassroom').mockResolvedValue();
  const held = {lessonId: 9, courseId: 3, unlocked: true};
  serve({
    'GET /courses/lessons/*': {id: 9, name: 'At the table', chapter: {id: 1, index: 0, course: {id: 3}}},
    'GET /s/progress/courses/3/lessons/*': {lessonId: 9},
    'GET /s/progress/courses': [{id: 3}],
    'GET /s/graphql': {data: {incomingAppointments: []}},
    'GET /s/appointments/reviews': {cn: {...held, id: 5, roomId: 6}, foreign: {...held, id: 7, roomId: 8}},
    'GET /roomRecords/lessonRooms': {
      9: [CHINESE, FOREIGN].map((teacherType, videoIndex) => ({videoIndex, teacherType})),
    },
  });
  render(<EnglishLessonDetail courseId={3} lessonId={9} />, {wrapper: OverlayHost});
  for (const name of [chain.lesson.application, chain.lesson.reinforcement]) {
    const tile = await screen.findByText(name);
    await act(async () => void fireEvent.click(tile));
  }
  expect(enter.mock.calls.map(([{roomId}]) => roomId)).toEqual([6, 8]);
});
