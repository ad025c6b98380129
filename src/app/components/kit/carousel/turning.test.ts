import {slotAfter, zoomOf} from './turning';

const interval = 300;

test.each([
  ['a flick forward', 600, 640, 150, 3],
  ['a short slow drag', 600, 640, 500, 2],
  ['a slow drag by a third', 600, 700, 500, 3],
  ['a flick back', 600, 560, 150, 1],
  ['a short slow drag back', 600, 560, 500, 2],
  ['a drag that ends where it began', 600, 600, 150, 2],
  ['a flick against the end', 1200, 1199.6, 100, 4],
  ['a drag beyond the end', 1200, 1260, 100, 4],
  ['a drag before the beginning', 0, -50, 100, 0],
])('a carousel finds its slot after %s', (_, from, to, ms, slot) =>
  expect(slotAfter({from, to, ms}, interval, 5)).toBe(slot),
);

test('the slot in the middle is larger, its neighbours are not', () => {
  const {inputRange, outputRange} = zoomOf(2, interval, 1.1);
  const scaleAt = (offset: number) => outputRange[inputRange.indexOf(offset)];
  expect([scaleAt(300), scaleAt(600), scaleAt(900)]).toEqual([1, 1.1, 1]);
  expect(scaleAt(750)).toBeCloseTo(1.071, 3);
});
