import {act, renderHook, waitFor} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import type {View} from 'react-native';
import {setCountryByKey} from '@/constants/countries';
import type {BookPageRecord} from '@/models/book/bookRecords';
import {pageTextOf} from '../page-text/pageText';
import {useTappedWord} from './useTappedWord';

const drawn = {measureLayout: (_: View, report: (...place: number[]) => void) => report(0, 0, 40, 20)} as View;

test('a word is also kept when the child closes the book right after giving it a star', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  setCountryByKey('CN');
  const entry = {word: 'neck', pos: 'n.', definition: '脖子'};
  const kept: unknown[] = [];
  serve({
    'GET /s/language-model/translate_tts': offline,
    'POST /s/dicts/words': ({body}) => void kept.push(body),
    'GET /s/dicts/words': {total: 0, results: []},
  });
  const [sentence] = pageTextOf({
    id: 2,
    sentences: [{englishSentence: 'A neck.', words: [entry], timeBase: []}],
  } as unknown as BookPageRecord).sentences;
  const {result, unmount} = renderHook(() => useTappedWord({page: {current: drawn}, bookId: 1, pageId: 2}));
  act(() => result.current.tap!(sentence.words[1], sentence, drawn));
  act(() => result.current.toggleStar());
  unmount();
  await waitFor(() => expect(kept).toMatchObject([{bookId: 1, pageId: 2, word: 'neck', sentence: 'A neck.'}]));
});
