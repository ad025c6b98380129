import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import {navigate} from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import {SpecialPracticeLessonList} from './SpecialPracticeLessonList';

jest.mock('@/app/navigation/navigate');
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('a child books special practice without learning a course of its own for it', async () => {
  const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockResolvedValue();
  const lessons = [{id: 3121, name: 'Mittens', description: 'Mittens', published: true}];
  serve({
    'GET /s/progress/courses': [],
    'GET /s/progress/courses/*': [],
    'GET /courses/312': {id: 312, name: 'Practice', chapters: [{id: 1, name: 'Unit', lessons}]},
    'GET /schedules/seats': [],
    'GET /s/graphql': {data: {incomingAppointments: []}},
  });
  render(<SpecialPracticeLessonList />);
  fireEvent.click(await screen.findByText(chain.lessonStatus.book));
  const practice = {courseId: 312, lessonId: 3121};
  expect(sheet.mock.calls).toEqual([[expect.objectContaining(practice)]]);
  fireEvent.click(screen.getByText('Mittens'));
  expect(jest.mocked(navigate).mock.calls).toEqual([
    ['LessonDetailPage', expect.objectContaining({...practice, withoutAppointmentLimit: true})],
  ]);
});
