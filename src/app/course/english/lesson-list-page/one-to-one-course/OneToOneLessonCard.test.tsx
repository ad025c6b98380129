import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import * as navigation from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import {userCourseModel} from '@/models/course/userCourseModel';
import {OneToOneLessonCard} from './OneToOneLessonCard';

/** The service's ids for lessons whose teacher the family chooses, and for the school in China. */
const [OWN_TEACHER, CHINA] = [39, 4];
const {booked, done, reset} = chain.lessonStatus;

test.each([
  ['the teacher of a booked class', 'booked', OWN_TEACHER, ['Ann']],
  ['that the lesson is booked with other children', 'booked', CHINA, [booked]],
  ['that the lesson is over', 'done', undefined, [done]],
  ['that the lesson is to be learned again', 'reset', undefined, [reset]],
])('the card of a one-to-one lesson says %s', async (_, status, businessEntityId, expected) => {
  const appointment = {id: 1, beginAt: 0, lesson: {id: 5}, teacher: {id: 501, nickname: 'Ann'}, businessEntityId};
  serve({
    'GET /s/progress/courses/3': [{lessonId: 5, status}],
    'GET /s/graphql': {data: {incomingAppointments: businessEntityId ? [appointment] : []}},
  });
  await Promise.all([userCourseModel.course(3), appointmentModel.getAppointment()]);
  const lesson = {id: 5, name: 'At the table', chapterId: 30, chapterIndex: 1};
  render(<OneToOneLessonCard data={lesson} courseId={3} isAdvanced={false} />);
  const words = ['Ann', booked, done, reset].filter(word => screen.queryByText(word));
  expect(words).toEqual(expected);
  const open = jest.spyOn(navigation, 'navigate').mockClear().mockResolvedValue();
  fireEvent.click(screen.getByRole('button'));
  expect(open.mock.calls).toEqual([['LessonDetailPage', expect.objectContaining({lessonId: 5, courseId: 3})]]);
});
