import {containsWord, getWordCollection, isSentence, sentenceToWords, stringIsNumber, wordsToSpeak} from './bookText';

test.each([
  ['Ice-cream, please!', 'ice cream please'],
  ['“Hello!” I don’t like Tom\'s well-known "song".', 'hello i don’t like toms well known song'],
  ['1, 2, 3 -- go!', '1 2 3 go'],
  [undefined, ''],
])('the spoken words of %s', (text, words) => expect(sentenceToWords(text).join(' ')).toBe(words));

test.each([
  ["“He'll,", "he'll"],
  ['-cream!', 'cream'],
  ['Oh, well-known  I’ll', 'oh well-known i’ll'],
])('%s, prepared for speech synthesis', (text, spoken) => expect(wordsToSpeak(text)).toBe(spoken));

test.each([
  ['Hello , world', 'Hello,|world'],
  [', no word before it', 'no|word|before|it'],
  ['a--b well-known -5', 'a|b|well+-known|-5'],
  ['Gus has a long,\n long neck.', 'Gus|has|a|long, / long|neck.'],
  ['ice-cream - for  you!', 'ice+-cream|-|for|you!'],
  ['', ''],
])('the lines and tokens of %j', (text, drawn) => {
  const lines = getWordCollection(text).map(line => line.map(token => (token.isJoined ? '+' : '|') + token.text));
  expect(lines.map(line => line.join('').slice(1)).join(' / ')).toBe(drawn);
});

test.each([
  ['12.', {word: true, sentence: true, number: true}],
  ['...', {word: false, sentence: false, number: true}],
  ['I am 6', {word: true, sentence: true, number: false}],
])('%s', (text, is) => {
  expect({word: containsWord(text), sentence: isSentence(text), number: stringIsNumber(text)}).toEqual(is);
});
