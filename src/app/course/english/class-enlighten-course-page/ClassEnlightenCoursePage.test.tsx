import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {ClassEnlightenCoursePage} from './ClassEnlightenCoursePage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

/** The service's status of a class that has a time. */
const APPOINTED = 1;
const unit = (id: number, ...names: string[]) => ({
  id,
  name: `Unit ${id}`,
  lessons: names.map((name, place) => ({id: 10 * id + place, name, published: true})),
});

test.each([
  ['asks for the exercises that the child has left out', 881, 40, true],
  ['asks for nothing once they are done', 882, 100, false],
])('the course of a school class opens at its next class, and %s', async (_, courseId, percent, asks) => {
  const beginAt = new Date('2026-03-04T16:30').getTime() / 1000;
  serve({
    // The class also learns another course.
    'GET /klasses/9001/klassProgresses': [
      {courseId: 7, lessonId: 10, scheduleStatus: APPOINTED, beginAt: 1},
      ...[881, 882].map(id => ({courseId: id, lessonId: 20, scheduleStatus: APPOINTED, beginAt})),
    ],
    'GET /courses/*/lessons/*': {lessonId: 1, preTestProgress: percent, testProgress: percent},
    'GET /courses/*': {id: courseId, name: 'Enlighten', level: 1, chapters: [unit(1, 'Sun', 'Moon'), unit(2, 'Fish')]},
  });
  render(<ClassEnlightenCoursePage courseId={courseId} classId={9001} />, {wrapper: OverlayHost});
  await screen.findAllByText('Fish');
  screen.getByText(/^03-04 16:30/);
  expect(screen.queryByText('Sun')).toBeNull();

  await act(async () => undefined);
  const practise = screen.queryByText('去完成');
  expect(practise !== null).toBe(asks);
  if (!practise) return;
  screen.getByText(/^Moon/);
  await act(async () => fireEvent.click(practise));
  await screen.findAllByText('Sun');

  fireEvent.click(screen.getByRole('button', {name: '主题'}));
  fireEvent.click(await screen.findByText('Unit 2'));
  await waitFor(() => expect(screen.queryByText('Sun')).toBeNull());
  screen.getAllByText('Fish');
});
