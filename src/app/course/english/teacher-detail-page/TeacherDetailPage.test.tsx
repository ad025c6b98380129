import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {Alert} from '@/app/components/kit/alert/Alert';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import {chain} from '@/localization/catalogue';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import {teacherModel} from '@/models/teacher/teacherModel';
import {TeacherDetailPage} from './TeacherDetailPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

const appointmentData = {lessonId: 3011, courseId: 3, lessonName: 'At the table', teacher: {id: 501, nickname: 'Ann'}};

test.each([
  ['books the lesson that needs one', true, 3012, {button: true, sheets: [[appointmentData]], refusals: 0}],
  ['can’t book a lesson twice', true, 3011, {button: false, sheets: [], refusals: 0}],
  ['is told that the child doesn’t learn the course', false, 3012, {button: true, sheets: [], refusals: 1}],
])('a parent who has found a teacher %s', async (_, isEnableCourse, bookedLesson, expected) => {
  const teacher = {id: 501, nickname: 'Ann', appId: 1, bio: 'I like trees.'};
  const incomingAppointments = [{id: 1, beginAt: 0, lesson: {id: bookedLesson}}];
  serve({'GET /s/graphql': {data: {teacher, teacherFeedbacks: {total: 0}, incomingAppointments}}});
  await appointmentModel.getAppointment();
  const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockClear().mockResolvedValue();
  const alert = jest.spyOn(Alert, 'show').mockClear().mockImplementation();
  render(<TeacherDetailPage teacherId={501} appointmentData={appointmentData} isEnableCourse={isEnableCourse} />);
  await screen.findByText(teacher.bio);
  const button = screen.queryByText(chain.appointment.bookButton);
  if (button) fireEvent.click(button);
  expect({button: button !== null, sheets: sheet.mock.calls, refusals: alert.mock.calls.length}).toEqual(expected);
});

test('a parent who comes back from another teacher sees the first one again', async () => {
  const bios: Record<number, string> = {501: 'I like trees.', 502: 'I like boats.'};
  serve({
    'GET /s/graphql': ({query}) => {
      const {id, teacherId = id} = JSON.parse(String(query.variables)) as Record<string, number>;
      return {data: {teacher: {id: teacherId, appId: 1, bio: bios[teacherId!]}, teacherFeedbacks: {total: 0}}};
    },
  });
  render(<TeacherDetailPage teacherId={501} />);
  await screen.findByText(bios[501]!);
  await act(() => teacherModel.fetchTeacherInfo(502));
  await screen.findByText(bios[501]!);
});
