import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {BookMode} from '@/constants/books';
import {chain} from '@/localization/catalogue';
import {bookProgressModel} from '@/models/book/bookProgressModel';
import {BookInfo} from './BookInfo';

const mockPush = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({push: mockPush})}));
// Only phones follow a child that reads aloud.
jest.mock('@/constants/books', () => ({...jest.requireActual('@/constants/books'), BOOK_RECOGNITION_SWITCH: true}));

/** The service's ids of the series in which a child reads with a teacher of its own. */
const [READING, READING_25] = [70, 152];
const {recordBook, recordWork} = chain.bookstore;

test.each([
  ['is kept in a reading lesson', READING, BookMode.RecordAndSave, true],
  ['is kept in a longer reading lesson', READING_25, BookMode.RecordAndSave, true],
  ['isn’t kept in the library', undefined, BookMode.Record, false],
])('the voice of a child that reads a book aloud %s', async (_, seriesId, mode, isKept) => {
  serve({'GET /s/progress/books': [{bookId: 7, dubbing: ['/voice.mp3']}]});
  await bookProgressModel.getBookProgress('7');
  mockPush.mockClear();
  const covered = {id: 7, courseId: 561, lessonId: 5, seriesId};
  render(<BookInfo {...covered} book={{id: 7, name: 'The pond'} as never} onListen={() => undefined} />);
  fireEvent.click(screen.getByText(recordBook));
  const replay = screen.queryByText(recordWork);
  if (replay) fireEvent.click(replay);
  expect(mockPush.mock.calls.map(([, {bookId, lessonId, bookMode}]) => [bookId, lessonId, bookMode])).toEqual([
    [7, 5, mode],
    ...(isKept ? [[7, 5, BookMode.UserRecord]] : []),
  ]);
});
