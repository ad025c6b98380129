import {useMemo, useRef} from 'react';
import {LoadingLayer} from '@/app/components/kit/loading/LoadingLayer';
import {wordCollectionModel} from '@/models/book/wordCollectionModel';
import {useModel, useRequest} from '@/models/core/Model';
import {succeeded} from '@/models/core/succeeded';
import {log} from '@/utils/log';
import {WordList} from './WordList';
import {rowsOfCollection, type WordRow} from './wordRows';

export const PAGE_SIZE = 100;

const removeWords = ({ids}: WordRow) => Promise.all(ids.map(id => succeeded(wordCollectionModel.removeWord(id))));

/** The words that the child has kept while reading. They come in pages, the first of which is there already. */
export function CollectedWordList() {
  const words = useModel(wordCollectionModel, ({results}) => results);
  const rows = useMemo(() => rowsOfCollection(words), [words]);
  const {loading} = useRequest(wordCollectionModel.getWords);
  const mayGoOn = useRef(words.length >= PAGE_SIZE);
  const loadMore = async () => {
    if (!mayGoOn.current) return;
    mayGoOn.current = false;
    try {
      const {response} = await wordCollectionModel.getWords({}, wordCollectionModel.state.page + 1, PAGE_SIZE);
      mayGoOn.current = response.results.length >= PAGE_SIZE;
    } catch (error) {
      log('next words error=', error);
    }
  };
  return (
    <>
      <WordList rows={rows} onDelete={removeWords} onEndReached={loadMore} />
      <LoadingLayer hideMask animating={loading} type="system" />
    </>
  );
}
