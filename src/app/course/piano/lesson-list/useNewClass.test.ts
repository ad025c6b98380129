import {renderHook} from '@testing-library/react';
import {useNewClass} from './useNewClass';

test.each([
  ['not the classes that the page has loaded first', [[[1, 2], true]], undefined],
  [
    'the first class ever',
    [
      [[], false],
      [[], true],
      [[5], true],
    ],
    5,
  ],
  [
    'not a class that was only missing from one answer',
    [
      [[1, 2], true],
      [[1], true],
      [[1, 2], true],
    ],
    undefined,
  ],
  [
    'not the classes of another child',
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
