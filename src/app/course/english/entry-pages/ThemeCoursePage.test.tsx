import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import * as navigation from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import {ThemeCoursePage} from './ThemeCoursePage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('a theme says which of its lessons are over or booked, and books the other one', async () => {
  const chapters = [11, 12, 13].map(id => ({id, name: '', lessons: [{id, name: String(id)}]}));
  serve({
    'GET /s/progress/courses/440': [
      {lessonId: 13, status: 'booked'},
      {lessonId: 11, status: 'done'},
    ],
    'GET /courses/440': {id: 440, name: 'Space', chapters},
  });
  const open = jest.spyOn(navigation, 'navigate').mockResolvedValue();
  render(<ThemeCoursePage courseId={440} />);
  const {done, book, booked} = chain.lessonStatus;
  const statuses = await screen.findAllByText(new RegExp(`^(${done}|${booked}|${book})$`));
  expect(statuses.map(({textContent}) => textContent)).toEqual([done, book, booked]);
  statuses.forEach(status => fireEvent.click(status));
  expect(open.mock.calls).toEqual([
    ['LessonDetailPage', expect.objectContaining({courseId: 440, lessonId: 12, showScheduleSheet: true})],
  ]);
});
