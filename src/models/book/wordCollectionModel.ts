import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';

/** A word that the child has kept while reading. */
export type CollectedWordRecord = {
  /** Absent until the list has been read again. */
  id?: number;
  bookId: number;
  pageId: number;
  word: string;
  def: string;
  pos: string;
  sentence: string;
};

type CollectedWords = {
  /** The book whose words these are; absent for the words of all books. */
  bookId?: number;
  total: number;
  page: number;
  pageSize: number;
  results: CollectedWordRecord[];
};

class WordCollectionModel extends SignedInModel<CollectedWords> {
  protected initialState: CollectedWords = {total: 0, page: 0, pageSize: 0, results: []};

  addWord = this.request(
    (entry: CollectedWordRecord) => $api.post('/s/dicts/words', {body: entry}),
    (state, _, entry) => void state.results.push(entry),
  );

  removeWord = this.request(
    (id: number) => $api.delete(path`/s/dicts/words/${id}`),
    (state, _, id) => void (state.results = state.results.filter(word => word.id !== id)),
  );

  /** The words of one book, or of all. */
  getWords = this.request(
    (query: {bookId?: number}, page: number = 1, pageSize: number = 200) =>
      $api.get<CollectedWords>('/s/dicts/words', {
        needs: ['results'],
        query: {page, pageSize, ...query},
        newestOnly: true,
      }),
    (state, {response: {total, page, pageSize, results}}, {bookId}) => ({
      ...{bookId, total, page, pageSize},
      results: page === 1 ? results : [...state.results, ...results],
    }),
  );
}

export const wordCollectionModel = new WordCollectionModel();
