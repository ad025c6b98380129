import {sumOf} from './money';

test.each([
  [['500', '50'], 550],
  [[19.9, 0.2], 20.1],
  [[40.1, 40.1, 40.1], 120.3],
  [['28', undefined], 28],
])('%j makes %d', (amounts, sum) => expect(sumOf(...amounts)).toBe(sum));
