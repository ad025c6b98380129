import {useMemo} from 'react';
import {classWordsCollectionModel} from '@/models/book/classWordsCollectionModel';
import {useModel} from '@/models/core/Model';
import {WordList} from './WordList';
import {rowsOfClasses} from './wordRows';

/** The words that teachers noted in class. */
export function ClassWordList() {
  const words = useModel(classWordsCollectionModel);
  return <WordList rows={useMemo(() => rowsOfClasses(words), [words])} />;
}
