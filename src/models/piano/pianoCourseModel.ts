import {SearchType} from '@/constants/pianoScores';
import {$api} from '../core/api';
import {Model} from '../core/Model';
import {path} from '../core/request';
import type {
  PianoBookDetailRecord,
  PianoBookRecord,
  PianoCollectionRecord,
  PianoScoreDetailRecord,
  PianoScoreSearchRecord,
} from './pianoRecords';

type State = {
  /** By series. */
  collections: Record<number, PianoCollectionRecord[] | undefined>;
  /** By collection. */
  books: Record<number, PianoBookRecord[] | undefined>;
  book: Record<number, PianoBookDetailRecord | undefined>;
  score: Record<number, PianoScoreDetailRecord | undefined>;
};

const throttle = {duration: 600_000};

/** Titles are often written in brackets, which the library's names lack. */
const search = <Row>(type: SearchType, keyword: string) =>
  $api.list<Row>('/courses/piano/search', {query: {type, keyword: keyword.replace(/[《》<>〈〉]/g, '')}, throttle});

/** The service's library of piano scores: series hold collections, those hold books, and books hold pieces. */
class PianoCourseModel extends Model<State> {
  protected initialState: State = {collections: {}, books: {}, book: {}, score: {}};

  getTextbookCollections = this.request(
    (seriesId: number) => $api.list<PianoCollectionRecord>(path`/courses/piano/${seriesId}/collections`, {throttle}),
    (state, {response}, seriesId) => void (state.collections[seriesId] = response),
  );
  getTextbookBooks = this.request(
    (seriesId: number, collectionId: number) =>
      $api.list<PianoBookRecord>(path`/courses/piano/${seriesId}/${collectionId}/books`, {throttle}),
    (state, {response}, _seriesId, collectionId) => void (state.books[collectionId] = response),
  );

  /** Search results are returned to the caller, but not stored. */
  searchBooks = this.request((keyword: string) => search<PianoBookRecord>(SearchType.Book, keyword));
  searchScores = this.request((keyword: string) => search<PianoScoreSearchRecord>(SearchType.Score, keyword));

  getBookDetail = this.request(
    (bookId: number) =>
      $api.get<Partial<PianoBookDetailRecord>>(path`/courses/piano/books/${bookId}`, {needs: ['name'], throttle}),
    (state, {response: {name = '', scores = [], ...book}}, bookId) => {
      state.book[bookId] = {...book, name, scores};
    },
  );
  getScoreDetail = this.request(
    (bookId: number, scoreId: number) =>
      $api.get<Partial<PianoScoreDetailRecord>>(path`/courses/piano/books/${bookId}/scores/${scoreId}`, {
        needs: ['name'],
        throttle,
      }),
    (state, {response: {name = '', scoreUris = []}}, _bookId, scoreId) => {
      state.score[scoreId] = {name, scoreUris};
    },
  );
}

export const pianoCourseModel = new PianoCourseModel();
