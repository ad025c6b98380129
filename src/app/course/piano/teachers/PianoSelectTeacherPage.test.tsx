import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import {chain} from '@/localization/catalogue';
import {PianoSelectTeacherPage} from './PianoSelectTeacherPage';

const mockNavigate = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({navigate: mockNavigate})}));

test('a family looks at a piano teacher, and books a class with that one', async () => {
  signIn();
  const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockResolvedValue();
  const teachers = ['Ann', 'Bea'].map((nickname, id) => ({teacherId: id, teacher: {id, nickname}}));
  serve({
    'GET /courses/*': {id: 351, chapters: [{id: 3, lessons: [{id: 351001, name: 'Piano'}]}]},
    'GET /s/graphql': {data: {recommendationTeachersV2: teachers}},
  });
  render(<PianoSelectTeacherPage courseId={351} />);
  fireEvent.click(await screen.findByText('Bea'));
  expect(mockNavigate.mock.calls).toEqual([['TeacherDetailPage', {teacherId: 1}]]);
  fireEvent.click(screen.getAllByText(chain.lessonStatus.book)[1]);
  const booked = {courseId: 351, lessonId: 351001, teacher: expect.objectContaining({nickname: 'Bea'})};
  expect(sheet.mock.calls).toEqual([[expect.objectContaining(booked)]]);
});
