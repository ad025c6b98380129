import {render, screen, waitFor} from '@testing-library/react';
import type {ComponentProps} from 'react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import type {VideoLessonList} from '@/app/components/lessons/video-lessons/VideoLessonList';
import {AnimationType} from '@/constants/animation';
import {AnimationLessonListPage} from './AnimationLessonListPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
const mockList = jest.fn((_: ComponentProps<typeof VideoLessonList>) => null);
jest.mock('@/app/components/lessons/video-lessons/VideoLessonList', () => ({
  VideoLessonList: (props: ComponentProps<typeof VideoLessonList>) => mockList(props),
}));

const {Book, Classroom, Video, StartSong} = AnimationType;

test('the rows of all kinds of courses have room for their buttons', async () => {
  signIn();
  const lesson = (id: number, review: boolean) => ({
    id,
    name: `${id}`,
    published: true,
    review,
    bonusScene: ['/a.mp4'],
  });
  serve({
    'GET /progress/courses/1': [],
    'GET /courses/1': {id: 1, name: '', chapters: [{id: 1, name: '', lessons: [lesson(5, false), lesson(6, true)]}]},
    'GET /lessonRooms': {5: [{courseId: 1, lessonId: 5, videoIndex: 0}]},
  });
  const heights: Record<'withButtons' | 'without', number[]> = {withButtons: [], without: []};
  for (const type of [Book, Classroom, Video, StartSong]) {
    mockList.mockClear();
    const page = render(<AnimationLessonListPage courseId={1} type={type} />);
    await waitFor(() => expect(mockList).toHaveBeenCalled());
    const {rows, heightOf, renderRow} = mockList.mock.lastCall![0];
    page.unmount();
    for (const row of rows) {
      const {unmount} = render(renderRow(row));
      const buttons = screen.queryAllByRole('button').filter(one => one.getAttribute('aria-label') !== row.name);
      heights[buttons.length > 0 ? 'withButtons' : 'without'].push(heightOf(row));
      unmount();
    }
  }
  expect([heights.withButtons.length, heights.without.length]).toEqual([4, 4]);
  expect(Math.min(...heights.withButtons)).toBeGreaterThan(Math.max(...heights.without));
});
