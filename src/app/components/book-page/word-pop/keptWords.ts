import type {WordEntry} from '@/models/book/bookRecords';
import {succeeded} from '@/models/core/succeeded';
import {wordCollectionModel} from '@/models/book/wordCollectionModel';

/** An entry as the collection has it. */
const toKept = ({word, pos = '', definition: def = ''}: WordEntry, example: string) => ({
  ...{word: word.replace(/^\W+|\W+$/g, '').toLowerCase(), pos, def, sentence: example},
});

function findKept(entry: WordEntry, example: string) {
  const {word, pos, def} = toKept(entry, example);
  return wordCollectionModel.state.results.filter(
    kept => kept.word.toLowerCase() === word && kept.pos === pos && kept.def === def && kept.sentence === example,
  );
}

export const isWordKept = (entry: WordEntry, example: string) => findKept(entry, example).length > 0;

type Change = {bookId: number; pageId: number; entry: WordEntry; example: string; isKept: boolean};

/** Adds a word to the child's collection, or takes it out. What fails shows when the word is tapped again. */
export async function changeKeptWord({bookId, pageId, entry, example, isKept}: Change) {
  if (!isKept) findKept(entry, example).forEach(({id}) => id !== undefined && wordCollectionModel.removeWord(id));
  // Only the list tells the new word's id.
  else if (await succeeded(wordCollectionModel.addWord({bookId, pageId, ...toKept(entry, example)})))
    wordCollectionModel.getWords({bookId});
}
