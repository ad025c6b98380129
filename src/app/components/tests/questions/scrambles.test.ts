import {
  getSpellingPunctuations,
  getSpellingSplitArray,
  getSpellingWordEmptyIndex,
  spellingAllCorrect,
  spellingSelectFull,
} from './scrambles';

test.each([
  ['', [], []],
  ['I like, you.', [], ['I', 'like', '', 'you', '']],
  ['I like green apples.', ['green apples'], ['I', 'like', 'green apples', '']],
  ['Green tea is hot', ['Green tea'], ['Green tea', 'is', 'hot']],
  ['I like tea', ['green apples'], ['I', 'like', 'tea']],
])('the words of "%s" with the phrases %j', (sentence, phrases, words) =>
  expect(getSpellingSplitArray(sentence, phrases)).toEqual(words),
);

test.each([
  ['Yes, I do!', [], [',', '!']],
  ['Hi, Mr. Bear (a) is here.', ['Mr. Bear (a)'], [',', '.']],
  ['No', [], []],
])('the marks of "%s" without those of %j', (sentence, phrases, marks) =>
  expect(getSpellingPunctuations(sentence, phrases)).toEqual(marks),
);

test.each([
  ['is a cat', {0: true, 1: true}],
  ['c__t', {}],
  ['is __ 2 cats', {2: true}],
])('blanks between the words of "%s"', (sentence, places) =>
  expect(getSpellingWordEmptyIndex(sentence)).toEqual(places),
);

const cat = {id: 0, word: 'c', index: 0};
const hat = {id: 4, word: 't', index: 1};

test.each([
  ['in any order', [hat, cat], true, true],
  [
    'swapped',
    [
      {...cat, index: 1},
      {...hat, index: 0},
    ],
    true,
    false,
  ],
  ['one taken back', [cat, {}], false, false],
])('tiles in the gaps: %s', (_, tiles, isFull, isCorrect) => {
  const statement = ['__', 'a', '__'];
  expect(spellingSelectFull(tiles, statement)).toBe(isFull);
  expect(spellingAllCorrect(tiles, statement, ['c', 'a', 't'])).toBe(isCorrect);
});
