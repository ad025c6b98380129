import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {BookMode} from '@/constants/books';
import {TestType} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {bookProgressModel} from '@/models/book/bookProgressModel';
import {dubbingOf} from '../read-aloud/BookDubbing';
import * as loader from './loadBook';
import {PictureBookContentPage} from './PictureBookContentPage';

const mockPush = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({
  usePageNavigation: () => ({push: mockPush, setOptions: () => undefined, goBack: () => undefined}),
}));
jest.mock('../read-aloud/ReadAloudControl', () => ({ReadAloudControl: () => null}));

const BOOK = 51;
const pages = ['Pip wakes up.', 'Good morning!'].map((englishSentence, id) => ({id, sentences: [{englishSentence}]}));
/** React draws after each step, and only then starts what comes next. */
const pass = async () => {
  for (let step = 0; step < 3; step += 1) await act(() => jest.advanceTimersByTimeAsync(1000));
};
const turn = async () => {
  fireEvent.click(screen.getByLabelText(chain.test.nextPage));
  await pass();
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  serve({});
  jest.spyOn(loader, 'loadBook').mockResolvedValue({name: 'Pip', pages, files: {}, recordings: []} as never);
});
afterEach(() => jest.useRealTimers());

test.each([
  ['has heard a book', BookMode.Listen, 0, false, {showRecordWork: false, isRecordWork: false}],
  ['has dubbed a book', BookMode.RecordAndSave, 0, true, {showRecordWork: false, isRecordWork: false}],
  ['has dubbed the book of a lesson', BookMode.RecordAndSave, 5, true, {showRecordWork: true, isRecordWork: false}],
  ['has heard its own voice', BookMode.UserRecord, 5, false, {showRecordWork: false, isRecordWork: true}],
])('a child that %s gets to its end', async (_, bookMode, lessonId, isSaved, end) => {
  const save = jest.spyOn(dubbingOf(BOOK), 'complete').mockReturnValue();
  render(<PictureBookContentPage bookId={BOOK} lessonId={lessonId} bookMode={bookMode} />, {wrapper: OverlayHost});
  await pass();
  await turn();
  expect([mockPush.mock.calls, save.mock.calls]).toEqual([[], []]);
  await turn();
  expect(mockPush.mock.calls).toEqual([['PictureBookFinishedPage', {id: BOOK, lessonId, ...end}]]);
  expect(save).toHaveBeenCalledTimes(Number(isSaved));
});

test('a child that reads a book as an exercise has done it at the end, and can read it again', async () => {
  const finish = jest.spyOn(bookProgressModel, 'finishBook').mockImplementation();
  const part = {courseId: 2, lessonId: 5, category: 'book', testType: TestType.Normal};
  render(<PictureBookContentPage isTest bookId={BOOK} testProps={part} />, {wrapper: OverlayHost});
  await pass();
  await turn();
  expect(finish).not.toHaveBeenCalled();
  await turn();
  expect([finish.mock.calls, mockPush.mock.calls]).toEqual([[[BOOK]], []]);
  fireEvent.click(screen.getByLabelText(chain.iconLabels.again));
  await pass();
  expect(screen.queryByLabelText(chain.iconLabels.again)).toBeNull();
  await turn();
  screen.getByLabelText(chain.test.previousPage);
});
