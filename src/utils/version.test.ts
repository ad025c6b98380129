import {compareVersion} from './version';

test.each([
  ['4.0', '4.0.0', 0],
  ['4.10.0', '4.9.9', 1],
  ['3.9.9', '4.0.0', -1],
  ['10.1', '4.0.0', 1],
  ['', '4.0.0', 0],
  ['4.0-beta.1', '4.0.0', 1],
])('%s against %s', (first, second, order) => expect(compareVersion(first, second)).toBe(order));
