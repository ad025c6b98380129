import {STORAGE_BOOKS_READ} from '@/constants/storageKeys';
import {nowSeconds} from '@/utils/dates';
import {storage} from '@/utils/storage';
import {$api} from '../core/api';
import {path, RequestFailure} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';
import {userModel} from '../user/userModel';
import type {BookProgressRecord, Dubbing} from './bookRecords';

const NO_DUBBING: Dubbing = [];
const RETRY_MS = 60_000;

/** The books that a child has read without the service knowing of it. */
const untold = {
  load: (childId?: string) => (childId && storage.load(STORAGE_BOOKS_READ, childId)) || [],
  save: (childId: string, books: number[]) =>
    books.length > 0
      ? void storage.save(STORAGE_BOOKS_READ, books, null, childId)
      : storage.remove(STORAGE_BOOKS_READ, childId),
};
const presentChild = () => userModel.childId()?.toString();

/** The service has heard of it and wants no part of it. */
const isRefusal = (error: unknown) =>
  error instanceof RequestFailure && [400, 404, 410].includes(error.httpStatus ?? 0);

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
      $api.get<BookProgressRecord[] | undefined>('/s/progress/books', {
        takes: 'nothing',
        byPlace: ['dubbing'],
        query: {ids},
      }),
    (state, {response}) => {
      // An empty answer says nothing of the books.
      const list = Array.isArray(response) ? response : state;
      untold.load(presentChild()).forEach(bookId => recordOf(list, bookId));
      return list;
    },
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

  private isTelling = false;
  private nextTry?: ReturnType<typeof setTimeout>;

  constructor() {
    super();
    // The service can be reached.
    this.getBookProgress.on('success', () => void this.tell());
  }

  /** The child has read a book to its end. That counts at once, and the service is told until it knows. */
  finishBook(bookId: number) {
    const child = presentChild();
    this.change(state => void recordOf(state, bookId));
    if (child === undefined) return void this.uploadBookProgress(bookId);
    untold.save(child, [...untold.load(child), bookId]);
    void this.tell();
  }

  private async tell() {
    const child = presentChild();
    const [bookId] = untold.load(child);
    if (this.isTelling || child === undefined || bookId === undefined) return;
    this.isTelling = true;
    const isDone = await this.uploadBookProgress(bookId).then(() => true, isRefusal);
    this.isTelling = false;
    if (isDone) {
      const [, ...others] = untold.load(child);
      untold.save(child, others);
      void this.tell();
      return;
    }
    clearTimeout(this.nextTry);
    this.nextTry = setTimeout(() => void this.tell(), RETRY_MS);
  }

  getBookDubbingById = (bookId: number) => this.state.find(record => record.bookId === bookId)?.dubbing ?? NO_DUBBING;
}

export const bookProgressModel = new BookProgressModel();
