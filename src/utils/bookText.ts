import {SYMBOL_REX} from '@/constants/books';

/** A piece of a line that is drawn by itself. */
export type Token = {
  text: string;
  /** It stands right after the token before: "ice-cream" is "ice" and "-cream". */
  isJoined: boolean;
};

const withoutMarks = (text: string) => text.replace(SYMBOL_REX, '');

/** A word as words are compared: in small letters, without marks. */
export const normalWord = (word: string = '') => withoutMarks(word).toLowerCase();

/** The lines of what a dictionary says, between which it writes a backslash and an "n". */
export const meaningLines = (text: string = '') => text.split('\\n');

/** The words of a text; parts joined by a hyphen are words of their own. */
export const splitWords = (text: string = '') => text.split(/[-\s]/).filter(Boolean);

/** What is spoken when a text is read out, in small letters and without marks. */
export const sentenceToWords = (text: string = '') => splitWords(normalWord(text));

const EDGES = /^[^\p{L}\p{N}]+|[^\p{L}\p{N}]+$/gu;
/** Words that are spoken by themselves. The marks within them stay, or "he’ll" would be "hell". */
export const wordsToSpeak = (text: string) =>
  text
    .toLowerCase()
    .split(/\s/)
    .map(word => word.replace(EDGES, ''))
    .filter(Boolean)
    .join(' ');

/** Leaves out numbers and whatever else has no letters to pronounce. */
export const filterSymbol = (words: readonly string[]) => words.filter(word => /^[a-z]/i.test(word));

export const containsWord = (text: string = '') => /\w/.test(text);

const compact = (text: string) => withoutMarks(text).replace(/\s/g, '');
export const isSentence = (text: string) => compact(text) !== '';
/** True for a text without anything in it, too. */
export const stringIsNumber = (text: string) => /^\d*$/.test(compact(text));

function tokensOf(line: string) {
  const tokens: Token[] = [];
  const add = (text: string, isJoined: boolean = false) => tokens.push({text, isJoined});
  for (const piece of line.split(/\s/).filter(Boolean)) {
    const last = tokens.at(-1);
    if (piece.includes('--'))
      piece
        .split('--')
        .filter(Boolean)
        .forEach(part => add(part));
    else if (piece.indexOf('-') > 0) {
      const [first = '', ...others] = piece.split('-');
      add(first);
      others.filter(Boolean).forEach(part => add(`-${part}`, true));
    } else if (withoutMarks(piece)) add(piece);
    // Marks go with the word before, since nobody reads or taps them.
    else if (last) last.text += piece;
  }
  return tokens;
}

/** The lines of a text with what is drawn in each. */
export const getWordCollection = (text: string) => (text ? text.split('\n').map(tokensOf) : []);

/** A word as teachers note it, by which it is found again on a page. */
export const keynoteOf = (word: string) => word.replace(/[^\w\s]/g, '').toLowerCase();
