import {recommendedLevel, THEME_LEVELS} from './themeLevels';

test.each([
  [-1, 'A'],
  [1, 'A'],
  [2, 'B'],
  [4, 'B'],
  [5, 'C'],
  [0, 'C'],
  [undefined, 'C'],
])('a child of English level %s is recommended the theme in level %s', (level, name) => {
  expect(THEME_LEVELS[recommendedLevel(level)].name).toBe(name);
});
