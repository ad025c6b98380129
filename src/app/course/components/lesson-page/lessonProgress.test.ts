import {act, renderHook} from '@testing-library/react';
import {serve} from '@test/serve';
import {EVENT_EXIT_CLASSROOM} from '@/constants/events';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import {userCourseModel} from '@/models/course/userCourseModel';
import {emitEvent} from '@/utils/events';
import {useLessonProgress} from './lessonProgress';

test('once a class is over, the page of its lesson and the list behind it say so', async () => {
  let isOver = false;
  const status = () => (isOver ? 'done' : 'booked');
  serve({
    'GET /courses/*/lessons/*': () => ({lessonId: 11, status: status()}),
    'GET /progress/courses/*': () => [{lessonId: 11, status: status()}],
    'GET /s/graphql': () => ({
      data: {incomingAppointments: isOver ? [] : [{id: 1, lesson: {id: 11}, roomTypeV2: {id: 2}}]},
    }),
  });
  await Promise.all([appointmentModel.getAppointment(), userCourseModel.course(9)]);
  const {result} = renderHook(() => useLessonProgress({courseId: 9, lessonId: 11}, true));
  expect(result.current.appointment?.id).toBe(1);
  isOver = true;
  await act(async () => emitEvent(EVENT_EXIT_CLASSROOM));
  await act(async () => undefined);
  expect([result.current.appointment, result.current.userLesson.status]).toEqual([undefined, 'done']);
  expect(userCourseModel.state[9]).toMatchObject([{status: 'done'}]);
});
