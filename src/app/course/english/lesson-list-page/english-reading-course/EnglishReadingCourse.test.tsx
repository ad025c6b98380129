import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import * as navigation from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import {EnglishReadingCourse} from './EnglishReadingCourse';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

/** The service's ids of the series with lessons of 15 and of 25 minutes, and their courses of level AA. */
const [SHORT, LONG] = [70, 152];
const courses = [
  {id: 561, name: 'AA', abbreviation: 'AA', level: 1, seriesId: SHORT, published: true},
  {id: 761, name: 'AA', abbreviation: 'AA', level: 1, seriesId: LONG, published: true},
];

test('a child finds the books of its shorter and longer lessons, and the words of its classes', async () => {
  const withBook = (id: number, name: string) => ({
    ...courses.find(course => course.id === id),
    chapters: [{id, name: '1', lessons: [{id, name, published: true, books: [{id, name}]}]}],
  });
  serve({
    'GET /s/progress/courses/*': [],
    'GET /s/progress/courses': courses.map(course => ({...course, enabled: true, active: true})),
    'GET /courses/561': withBook(561, 'The pond'),
    'GET /courses/761': withBook(761, 'The moon'),
    'GET /courses': courses,
    'GET /s/graphql': {data: {incomingAppointments: []}},
  });
  const open = jest.spyOn(navigation, 'navigate').mockResolvedValue();
  await act(async () => void render(<EnglishReadingCourse />, {wrapper: OverlayHost}));
  await screen.findByText('The pond');
  fireEvent.click(screen.getAllByRole('button', {name: chain.bookstore.wordBook})[0]!);
  fireEvent.click(screen.getAllByRole('button', {name: chain.bookstore.listen})[0]!);
  expect(open.mock.calls).toEqual([
    ['PictureBookWordPage', {showClassWords: true}],
    ['PictureBookListenPage', {courseId: 561}],
  ]);

  fireEvent.click(screen.getByRole('radio', {name: '25min', checked: false}));
  await screen.findByText('The moon');
  expect(screen.queryByText('The pond')).toBeNull();
});
