import {exerciseStars} from './exerciseStars';

const review = (overall: number) => exerciseStars('review', {vocabulary: 1, reading: 1, overall});

test('an exercise earns a star for each third of its score, once all its parts are done', () => {
  expect([0, 1, 33, 34, 66, 67].map(review)).toEqual([0, 1, 1, 2, 2, 3]);
  expect(exerciseStars('preview', {video: 90, word: 0, speaking: 90, overall: 90})).toBe(0);
  expect(exerciseStars('preview')).toBe(0);
});
