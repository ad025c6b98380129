import {StarCounter} from './StarCounter';

// Each letter is a wrong try at the answer of that name.
test.each([
  ['', 3],
  ['A', 2],
  ['AA', 1],
  ['AAAA', 1],
  ['AB', 2],
  ['ABB', 1],
])('the wrong tries %j leave %d stars', (misses, stars) => {
  const counter = new StarCounter();
  for (const key of misses) counter.minusStar(key);
  expect(counter.getStarCount()).toBe(stars);
});
