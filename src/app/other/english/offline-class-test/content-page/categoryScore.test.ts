import {partStars, scoreOf} from './categoryScore';

const stars = (...counts: number[]) => counts.map((starCount, testId) => ({testId, starCount}));
const chosen = (...correct: boolean[]) => correct.map((isRight, testId) => ({testId, correct: isRight, id: 5}));

test.each([
  ['videos have no results and give three stars', [], 3, 100],
  ['nearly all stars are rounded up to three', stars(3, 3, 2), 3, 100],
  ['half a star is rounded up', stars(1, 2), 2, 67],
  ['a third of a star is rounded down', stars(1, 1, 2), 1, 34],
  ['one right picture of six gives one star', chosen(true, false, false, false, false, false), 1, 34],
  ['no right picture gives no star', chosen(false, false), 0, 0],
  ['a sentence that was read well gives three stars', [{testId: 1, starCount: 2, correct: true, score: 70}], 3, 100],
  ['a sentence that could not be scored gives no star', [{testId: 1, starCount: 0, correct: false, score: 0}], 0, 0],
])('%s', (_, results, count, score) => {
  expect(partStars(results)).toBe(count);
  expect(scoreOf(count)).toBe(score);
});
