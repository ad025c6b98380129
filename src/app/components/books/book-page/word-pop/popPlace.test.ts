import {popPlace} from './popPlace';

const box = {width: 100, height: 50};

test.each([
  ['above the middle of the word', {left: 200, top: 100}, {left: 170, top: 50}],
  ['below a word near the upper edge', {left: 200, top: 55}, {left: 170, top: 75}],
  ['within the left edge', {left: 0, top: 100}, {left: 10, top: 50}],
  ['within the right edge', {left: 770, top: 100}, {left: 702, top: 50}],
])('a word is explained %s', (_, place, expected) => {
  expect(popPlace({...place, width: 40, height: 20}, box, 812)).toEqual(expected);
});
