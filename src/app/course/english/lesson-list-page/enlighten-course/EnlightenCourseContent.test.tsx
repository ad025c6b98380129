import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {EnlightenCourseContent} from './EnlightenCourseContent';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('a family sees the unit of its child’s next class first, and can change to another one', async () => {
  const unit = (id: number, name: string) => ({
    id,
    name: `Unit ${id}`,
    lessons: [{id: 10 * id, name, published: true}],
  });
  const lesson = {id: 20, chapterId: 2};
  serve({
    'GET /s/progress/courses/881': [],
    'GET /s/progress/courses': [],
    'GET /courses/881': {id: 881, name: 'Enlighten', level: 1, chapters: [unit(1, 'Sun'), unit(2, 'Fish')]},
    'GET /s/graphql': {data: {incomingAppointments: [{id: 1, beginAt: 9, course: {id: 881}, lesson}]}},
  });
  render(<EnlightenCourseContent courseId={881} />, {wrapper: OverlayHost});
  await screen.findAllByText('Fish');
  expect(screen.queryByText('Sun')).toBeNull();
  fireEvent.click(screen.getByRole('tab', {name: '1', selected: false}));
  screen.getAllByText('Sun');
  expect(screen.queryByText('Fish')).toBeNull();
});
