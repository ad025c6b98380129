import {act, fireEvent, render, screen} from '@testing-library/react';
import {Linking} from 'react-native';
import {serve} from '@test/serve';
import {enterPlaybackClassroom} from '@/app/components/classes/classroom/enterClassroom';
import {BookMode} from '@/constants/books';
import {chain} from '@/localization/catalogue';
import {bookProgressModel} from '@/models/book/bookProgressModel';
import {userLessonModel} from '@/models/lesson/userLessonModel';
import {BookInfo} from './BookInfo';

const mockPush = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({push: mockPush})}));
jest.mock('@/app/components/classes/classroom/enterClassroom', () => ({enterPlaybackClassroom: jest.fn()}));
// Pictures are shown as the names of their files.
jest.mock('@/platform/Picture', () => ({Picture: ({source}: {source: {testUri: string}}) => source.testUri}));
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

test.each([
  ['has done nothing with it yet', {bookId: 7}, []],
  ['has heard it', {bookId: 7, finishedAt: 1}, [chain.bookstore.listenBook]],
  ['has read it aloud', {bookId: 7, dubbing: ['/voice.mp3']}, [recordBook]],
])('the cover of a book tells that a child %s', async (_, progress, marked) => {
  serve({'GET /s/progress/books': [progress]});
  await bookProgressModel.getBookProgress('7');
  render(
    <BookInfo id={7} courseId={0} lessonId={0} book={{id: 7, name: 'The pond'} as never} onListen={() => undefined} />,
  );
  const ticked = screen.queryAllByRole('button', {name: /done\.svg/}).map(({textContent}) => textContent);
  expect(ticked).toEqual(marked.map(title => expect.stringContaining(title)));
  // Outside a lesson there is no class to watch.
  expect(screen.queryByText(chain.schedule.videoPlayback)).toBeNull();
});

test('a family can watch the class of a book again, and download the book and its words', async () => {
  const [ebook, words] = ['https://files.example.com/pond.pdf', 'https://files.example.com/words.pdf'];
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  serve({
    'GET /s/progress/courses/561/lessons/5': {lessonId: 5, roomId: 9},
    'POST /s/snapper/vocabulary': {status: 'done', outputPath: words},
  });
  await userLessonModel.getLesson(561, 5);
  const covered = {id: 7, courseId: 561, lessonId: 5, seriesId: READING};
  const wordBook = {lessonId: 5, level: 'A', uniqueId: 'reading-5', cover: '', name: 'The pond', words: ['frog']};
  await act(async () => {
    render(
      <BookInfo
        {...covered}
        book={{id: 7, name: 'The pond', ebook} as never}
        wordBook={wordBook}
        onListen={() => undefined}
      />,
    );
  });
  for (const title of [chain.schedule.videoPlayback, chain.bookstore.download, chain.bookstore.downloadWordBook])
    fireEvent.click(screen.getByText(title));
  expect(jest.mocked(enterPlaybackClassroom).mock.calls.map(([lessonId, roomId]) => [lessonId, roomId])).toEqual([
    [5, 9],
  ]);
  expect(openURL.mock.calls).toEqual([[ebook], [words]]);
});
