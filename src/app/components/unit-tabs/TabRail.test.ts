import {nextFirstTab} from './TabRail';

test.each([
  ['from the middle on it moves down', 7, 4, 1, 4],
  ['before that it moves up', 7, 3, 4, 1],
  ['not beyond the last tab', 8, 7, 6, 7],
  ['not beyond the first', 8, 0, 2, 0],
])('%s', (_, count, current, firstVisible, first) => expect(nextFirstTab(count, current, firstVisible)).toBe(first));
