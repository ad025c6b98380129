import {renderHook} from '@testing-library/react';
import {useNewClass} from './useNewClass';

test.each([
  ['classes of before are not', [[[1, 2], true]], undefined],
  [
    'the first one ever is',
    [
      [[], false],
      [[], true],
      [[5], true],
    ],
    5,
  ],
  [
    'one that was missing from an answer is not',
    [
      [[1, 2], true],
      [[1], true],
      [[1, 2], true],
    ],
    undefined,
  ],
  [
    'nor are those of another child',
    [
      [[1], true],
      [[1, 2], true],
      [[7], false],
      [[7, 8], true],
    ],
    undefined,
  ],
] as [string, [number[], boolean][], number | undefined][])('what counts as newly booked: %s', (_, steps, expected) => {
  const {result, rerender} = renderHook(([ids, isLoaded]: [number[], boolean]) => useNewClass(ids, isLoaded), {
    initialProps: steps[0],
  });
  steps.slice(1).forEach(step => rerender(step));
  expect(result.current).toBe(expected);
});
