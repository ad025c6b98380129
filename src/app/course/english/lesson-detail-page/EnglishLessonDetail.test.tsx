import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {Toast} from '@/app/components/kit/toast/Toast';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import {chain} from '@/localization/catalogue';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {tokenModel} from '@/models/passport/tokenModel';
import {EnglishLessonDetail} from './EnglishLessonDetail';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
afterEach(() => tokenModel.clearRefreshInterval());

/** The service's ids of the general English courses, and of those that are taught at a school. */
const [GENERAL, AT_SCHOOL] = [1, 18];
/** The service's id of classrooms at a school. */
const SCHOOL_ROOM = 15;

test.each([
  ['of the course that its child learns', 5, true, GENERAL, {sheets: 1, refusals: 0, homework: 0}],
  ['of another course', 6, false, GENERAL, {sheets: 0, refusals: 1, homework: 0}],
  ['that is taught at a school', 7, true, AT_SCHOOL, {sheets: 0, refusals: 0, homework: 1}],
])('what a family can do with a lesson %s', async (_, lessonId, enabled, seriesId, expected) => {
  tokenModel.setToken({access_token: 'a', refresh_token: 'r', expires_in: 7200});
  const chapter = {id: 1, index: 0, course: {id: 3, name: 'English', seriesId}};
  serve({
    'GET /courses/lessons/*': {id: lessonId, name: 'At the table', story: 'A family has dinner.', chapter},
    'GET /s/progress/courses/3/lessons/*': {lessonId, status: 'book'},
    'GET /s/progress/courses/3': [],
    'GET /s/progress/courses': [{id: 3, seriesId, enabled}],
    'GET /s/appointments/reviews': [],
    'GET /s/graphql': {data: {incomingAppointments: []}},
    'GET /s/user': {id: 1},
  });
  await userCourseListModel.getCourseList(false);
  const roomTypeId = seriesId === AT_SCHOOL ? SCHOOL_ROOM : undefined;
  const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockClear().mockResolvedValue();
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  render(<EnglishLessonDetail courseId={3} lessonId={lessonId} roomTypeId={roomTypeId} />, {wrapper: OverlayHost});
  await screen.findByText('A family has dinner.');
  const [book] = screen.queryAllByText(chain.lessonStatus.book);
  if (book) fireEvent.click(book);
  const homework = screen.queryAllByRole('button', {name: chain.lesson.clockIn}).length;
  expect({sheets: sheet.mock.calls.length, refusals: toast.mock.calls.length, homework}).toEqual(expected);
  if (expected.sheets) expect(sheet.mock.lastCall![0]).toMatchObject({lessonId, courseId: 3, seriesId});
});
