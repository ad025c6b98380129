import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import * as navigation from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import {userCourseModel} from '@/models/course/userCourseModel';
import {ReachLessonCard} from './ReachLessonCard';

const {done, reset, booked} = chain.lessonStatus;

test.each([
  ['nothing of a new lesson', undefined, false, [], 'At home'],
  ['the teacher of a booked class', 'reset', true, ['Ann'], `At home, ${booked} Ann`],
  ['that the lesson is over', 'done', false, [done], `At home, ${done}`],
  ['that the lesson is to be learned again', 'reset', false, [reset], `At home, ${reset}`],
])('the card of a Reach lesson shows and says %s, and opens it', async (_, status, isBooked, expected, name) => {
  const appointment = {id: 1, beginAt: 0, lesson: {id: 5}, teacher: {id: 501, nickname: 'Ann'}};
  serve({
    'GET /s/progress/courses/301': [{lessonId: 5, status}],
    'GET /s/graphql': {data: {incomingAppointments: isBooked ? [appointment] : []}},
  });
  await Promise.all([userCourseModel.course(301), appointmentModel.getAppointment()]);
  const open = jest.spyOn(navigation, 'navigate').mockClear().mockResolvedValue();
  render(<ReachLessonCard data={{id: 5, name: 'At home'}} courseId={301} />);
  expect(['Ann', done, reset].filter(word => screen.queryByText(word))).toEqual(expected);
  fireEvent.click(screen.getByRole('button', {name}));
  expect(open.mock.calls).toEqual([['LessonDetailPage', {lessonId: 5, courseId: 301}]]);
});
