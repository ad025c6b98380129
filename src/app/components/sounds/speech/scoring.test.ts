import {scoreSpeech, toStarCount} from './scoring';

test.each([
  [9, 0],
  [10, 1],
  [20, 1],
  [21, 2],
  [59, 3],
  [60, 4],
  [74, 4],
  [75, 5],
])('%i percent are %i stars', (percent, stars) => expect(toStarCount(percent)).toBe(stars));

test.each([
  ['a silent try', 0, [20, 40], 1],
  ['the first try', 1, [20, 40], 1],
  ['the second try', 2, [60, 80], 4],
  ['the third try', 3, [80, 100], 5],
  ['the fifth try', 5, [100, 100], 5],
])('%s forgives as much as it should', (_, tries, [score, last], stars) => {
  const {answer, starCount} = scoreSpeech({avgRatio: 0.8, word_ratio: {my: 1, cat: 0.6}}, 'My cat.', tries);
  expect([answer.score, answer.results[1]!.score, starCount]).toEqual([score, last, stars]);
});

// Every name has a ratio of its own, so that a swapped one shows.
test.each([
  ['a number keeps its place', 'I have 2 cats.', {I: 0, have: 0.1, 2: 0.2, cats: 0.3}, [100, 90, 80, 70]],
  [
    'a repeated word is scored each time',
    'The cat and the dog',
    {the: 0, cat: 0.1, and: 0.2, dog: 0.3},
    [100, 90, 80, 100, 70],
  ],
  ['a word that the service spells otherwise', "It's 10 o'clock", {its: 0, 10: 0.1, oclock: 0.2}, [100, 90, 80]],
  ['a first word that it spells otherwise', "Mom's cat", {moms: 0, cat: 0.1}, [100, 90]],
  ['a word that was not scored', 'Hello, Tom.', {hello: 0.1}, [90]],
])('%s', (_, sentence, ratios, scores) => {
  const {answer} = scoreSpeech({avgRatio: 0, word_ratio: ratios as Record<string, number>}, sentence, 0);
  expect(answer.results.map(({score}) => score)).toEqual(scores);
});

test('each word tells whether it was read well, fairly or poorly', () => {
  const {answer} = scoreSpeech({avgRatio: 0, word_ratio: {my: 0.25, black: 0.4, cat: 0.41}}, 'My black cat.', 0);
  expect(answer.results.map(({type}) => type)).toEqual([1, 0, -1]);
});

test.each([
  [60, true],
  [59, false],
])('a sentence that was read to %d percent counts as right: %s', (percent, isRight) =>
  expect(scoreSpeech({avgRatio: 1 - percent / 100, word_ratio: {}}, '', 0).answer.correct).toBe(isRight),
);
