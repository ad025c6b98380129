import type {BookPageRecord, BookSentenceRecord} from '@/models/book/bookRecords';
import {getWordCollection, sentenceToWords, type Token} from '@/utils/bookText';
import {formatTimeBase, type WordTime} from './wordTimes';

/** A word as it is drawn. */
export type PageWord = {
  /** Its place among all words of the page, by which events and `pageWordModel` call it. */
  index: number;
  text: string;
  /** It stands right after the word before, as "-cream" does in "ice-cream". */
  isJoined: boolean;
  line: number;
  /** Its place in its sentence. */
  place: number;
  time?: WordTime;
};

export type PageSentence = {
  record: BookSentenceRecord;
  /** Its place among the sentences that can be heard, by which events and the reader call it; -1 without a sound. */
  soundIndex: number;
  lines: readonly (readonly PageWord[])[];
  words: readonly PageWord[];
};

/** What stands on a page, worked out once for all who draw, play, mark and recognise it. */
export type PageText = {
  sentences: readonly PageSentence[];
  /** The sentences that can be heard, in their order. */
  heard: readonly PageSentence[];
  /** What a child says who reads the page aloud, with the place of the drawn word that each belongs to. */
  spoken: readonly {word: string; index: number}[];
};

function makeText({sentences}: BookPageRecord): PageText {
  let wordCount = 0;
  let soundCount = 0;
  const made = sentences.map((sentence): PageSentence => {
    const lines = getWordCollection(sentence.englishSentence);
    const tokens = lines.flat();
    const times = formatTimeBase(sentence.timeBase);
    // A lone "-" is drawn and not spoken, so that it mostly has no time.
    const isAllTimed = times.length === tokens.length;
    let [place, spokenCount] = [0, 0];
    const toWord = ({text, isJoined}: Token, line: number): PageWord => {
      const isSpoken = isAllTimed || sentenceToWords(text).length > 0;
      const time = isSpoken ? times[spokenCount++] : undefined;
      return {index: wordCount++, text, isJoined, line, place: place++, time};
    };
    const words = lines.map((line, number) => line.map(token => toWord(token, number)));
    const soundIndex = sentence.englishAudio ? soundCount++ : -1;
    return {record: sentence, soundIndex, lines: words, words: words.flat()};
  });
  const heard = made.filter(({soundIndex}) => soundIndex >= 0);
  const spoken = heard.flatMap(({words}) =>
    words.flatMap(({text, index}) => sentenceToWords(text).map(word => ({word, index}))),
  );
  return {sentences: made, heard, spoken};
}

const texts = new WeakMap<BookPageRecord, PageText>();

/** What stands on a page, worked out once: whoever draws, plays, marks or recognises words finds them here. */
export function pageTextOf(page: BookPageRecord) {
  const text = texts.get(page) ?? makeText(page);
  texts.set(page, text);
  return text;
}
