import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {Toast} from '@/app/components/kit/toast/Toast';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import * as navigation from '@/app/navigation/navigate';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {userCourseModel} from '@/models/course/userCourseModel';
import {EnlightenLessonCard} from './EnlightenLessonCard';

const [COURSE, LESSON] = [881, 5];
/** The service's status of a finished lesson. */
const DONE = 'done';
const lesson = {id: LESSON, name: '3', books: [{id: 7, name: 'The pond'}]};

test.each([
  ['not booked yet', [], undefined, '预约', {canBook: true, canRead: false}],
  ['booked', [{id: 1, beginAt: 0, lesson}], undefined, '已预约', {canBook: false, canRead: false}],
  ['over', [], DONE, '已完成', {canBook: false, canRead: true}],
])('the card of an Enlighten lesson whose class is %s', async (_, booked, status, word, expected) => {
  serve({
    'GET /s/progress/courses': [{id: COURSE, enabled: true}],
    'GET /s/progress/courses/*': [{lessonId: LESSON, status}],
    'GET /s/graphql': {data: {incomingAppointments: booked}},
  });
  await Promise.all([
    userCourseListModel.getCourseList(false),
    userCourseModel.course(COURSE),
    appointmentModel.getAppointment(),
  ]);
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockClear().mockResolvedValue();
  const open = jest.spyOn(navigation, 'navigate').mockClear().mockResolvedValue();
  render(<EnlightenLessonCard courseId={COURSE} lesson={lesson} />);

  expect(screen.getAllByText(/^(预约|已预约|已完成)$/).map(({textContent}) => textContent)).toEqual([word]);
  fireEvent.click(screen.getByText(word));
  const canBook = sheet.mock.calls.length > 0;
  open.mockClear();
  fireEvent.click(screen.getByText('The pond'));
  expect({canBook, canRead: open.mock.calls.length > 0}).toEqual(expected);
  expect(toast).toHaveBeenCalledTimes(expected.canRead ? 0 : 1);
});
