import {pageWordModel, wordAt, type WordPositionRecord} from './pageWordModel';

/** "Look, a bee!": the `reach` of the first word includes the short one after it. */
const place = (index: number, pageX: number, width: number, from: number, to: number): WordPositionRecord => ({
  ...{index, word: '', pageX, width, pageY: 0, height: 20, pageIndex: 0, reach: {from, to}},
});
const WORDS = [place(0, 0, 40, 10, 60), place(1, 44, 8, 44, 52), place(2, 56, 30, 46, 86)];

test.each([
  ['a word that lies in the `reach` of others', 48, 1],
  ['the gap beside a word', 54, 0],
  ['the last word', 58, 2],
  ['nothing', 5, undefined],
])('a touch on %s', (_, x, index) => expect(wordAt(WORDS, x, 10)?.index).toBe(index));

test('after the page was turned to landscape, each word is found at its new place only', () => {
  pageWordModel.saveWordPositions(WORDS);
  pageWordModel.saveWordPositions(WORDS.map(word => ({...word, pageY: 100})));
  const {wordPositions} = pageWordModel.state;
  expect([10, 110].map(y => wordAt(wordPositions, 58, y)?.index)).toEqual([undefined, 2]);
  expect(wordPositions).toHaveLength(3);
});
