import {act, render} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {wordCollectionModel} from '@/models/book/wordCollectionModel';
import {PictureBookWordPage} from './PictureBookWordPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({setOptions: () => undefined})}));

test('a child still finds all its words after a book has been open above the page', async () => {
  signIn();
  const word = (id: number, name: string) => ({id, bookId: id, pageId: 1, word: name, def: '', pos: '', sentence: ''});
  const kept = [word(1, 'scarf'), word(2, 'neck')];
  serve({
    'GET /s/user': {id: 1},
    'GET /s/dicts/words': ({query}) => {
      const results = kept.filter(({bookId}) => query.bookId === undefined || bookId === Number(query.bookId));
      return {total: results.length, results};
    },
  });
  await act(async () => void render(<PictureBookWordPage />));
  await act(() => wordCollectionModel.getWords({bookId: 2}));
  expect(wordCollectionModel.state.results).toEqual(kept);
});
