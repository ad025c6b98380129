import {nowSeconds} from '@/utils/dates';
import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';
import type {BookProgressRecord, Dubbing} from './bookRecords';

const NO_DUBBING: Dubbing = [];

/** The book's record; one that has just been read gets its first. */
function recordOf(list: BookProgressRecord[], bookId: number) {
  const known = list.find(record => record.bookId === bookId);
  if (known) return known;
  const now = nowSeconds();
  const times = {finishedAt: now, firstFinishedAt: now, finishedCount: 1};
  list.push({bookId, id: '', status: 'done', ...times, dubbing: []});
  return list.at(-1)!;
}

/** The books that the child has read to the end, with the recordings of its own voice; only those asked for last. */
class BookProgressModel extends SignedInModel<BookProgressRecord[]> {
  protected initialState: BookProgressRecord[] = [];

  /** Ids joined by commas. */
  getBookProgress = this.request(
    (ids: string) =>
      $api.get<(BookProgressRecord | null)[] | undefined>('/s/progress/books', {takes: 'nothing', query: {ids}}),
    // An empty answer says nothing of the books.
    (state, {response}) => (Array.isArray(response) ? response.filter(record => record !== null) : state),
  );

  uploadBookProgress = this.request(
    (bookId: number) => $api.post(path`/s/progress/books/${bookId}`),
    (state, _, bookId) => void recordOf(state, bookId),
  );

  /** Addresses by page number, without the resource host. */
  saveBookRecord = this.request(
    (bookId: number, urls: readonly (string | null)[]) =>
      $api.post(path`/s/progress/books/${bookId}/dubbings`, {body: {url: urls}}),
    (state, _, bookId, urls) => void (recordOf(state, bookId).dubbing = urls),
  );

  getBookDubbingById = (bookId: number) => this.state.find(record => record.bookId === bookId)?.dubbing ?? NO_DUBBING;
}

export const bookProgressModel = new BookProgressModel();
