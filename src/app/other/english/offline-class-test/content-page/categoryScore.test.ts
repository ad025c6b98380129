import {partStars, scoreOf} from './categoryScore';

const stars = (...counts: number[]) => counts.map((starCount, testId) => ({testId, starCount}));
const chosen = (...correct: boolean[]) => correct.map((isRight, testId) => ({testId, correct: isRight, id: 5}));

test.each([
  ['videos, which have no results', [], 3, 100],
  ['nearly all', stars(3, 3, 2), 3, 100],
  ['half a star is rounded up', stars(1, 2), 2, 67],
  ['and less is not', stars(1, 1, 2), 1, 34],
  ['one right of six pictures', chosen(true, false, false, false, false, false), 1, 34],
  ['none right', chosen(false, false), 0, 0],
  ['a sentence that was read well', [{testId: 1, starCount: 2, correct: true, score: 70}], 3, 100],
  ['a sentence that could not be scored', [{testId: 1, starCount: 0, correct: false, score: 0}], 0, 0],
])('%s', (_, results, count, score) => {
  expect(partStars(results)).toBe(count);
  expect(scoreOf(count)).toBe(score);
});
