import {render, waitFor} from '@testing-library/react';
import {wordCollectionModel} from '@/models/book/wordCollectionModel';
import * as transport from '@/models/core/transport';
import {CollectedWordList} from './CollectedWordList';

test('a word that was kept a moment ago gets the id by which it is deleted', async () => {
  const word = {bookId: 1, pageId: 2, word: 'neck', def: '', pos: '', sentence: ''};
  const exchange = jest.spyOn(transport, 'exchange');
  exchange.mockResolvedValue({kind: 'reply', status: 200, body: undefined});
  await wordCollectionModel.addWord(word);
  exchange.mockResolvedValue({kind: 'reply', status: 200, body: {total: 1, results: [{...word, id: 7}]}});
  render(<CollectedWordList />);
  await waitFor(() => expect(wordCollectionModel.state.results).toEqual([{...word, id: 7}]));
});
