import {litStars} from './litStars';

test.each([
  ['2', 2],
  [2.5, 3],
  [undefined, 0],
  ['well done', 0],
  [-1, 0],
])('a rating of %s lights %s stars', (count, stars) => expect(litStars(count)).toBe(stars));
