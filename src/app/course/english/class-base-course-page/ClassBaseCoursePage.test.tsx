import {render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {chain} from '@/localization/catalogue';
import {ClassBaseCoursePage} from './ClassBaseCoursePage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

/** The service's statuses of a class that has a time, and of one that is over. */
const [APPOINTED, FINISHED] = [1, 3];

test('the course of a school class says how far the child is, and which lessons its class has had', async () => {
  const lessons = ['Sun', 'Moon', 'Fish'].map((name, place) => ({id: 10 + place, name, published: true}));
  const course = {id: 881, name: 'English at school', seriesId: 1, level: 1, published: true};
  serve({
    'GET /klasses/9001/klassProgresses': [
      {courseId: 881, lessonId: 10, scheduleStatus: FINISHED, beginAt: 1},
      {courseId: 881, lessonId: 11, scheduleStatus: APPOINTED, beginAt: 2},
    ],
    'GET /s/progress/courses/881': [{lessonId: 12, status: 'done'}],
    'GET /s/progress/courses': [
      {id: 882, name: 'Another course', finishedLessons: 7, totalLessons: 9},
      {...course, finishedLessons: 1, totalLessons: 3},
    ],
    'GET /courses/881/courseTests/summary': {},
    'GET /courses/881': {...course, chapters: [{id: 1, name: 'Unit 1', lessons}]},
    'GET /courses': [course],
    'GET /s/graphql': {data: {incomingAppointments: []}},
    'GET /s/user': {id: 1},
    'GET /s/schedules/holidays': [],
  });
  render(<ClassBaseCoursePage courseId={881} classId={9001} klassCategory={1} />, {wrapper: OverlayHost});
  await screen.findByText('Sun');
  screen.getByText('English at school');
  screen.getByText('（1/3）');
  // One at school, the other by the child itself.
  expect(screen.getAllByText(chain.lessonStatus.done)).toHaveLength(2);
});
