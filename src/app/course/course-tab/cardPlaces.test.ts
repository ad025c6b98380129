import {cardAt, cardTop, moveItem, scrollDirection} from './cardPlaces';

test('a held card belongs to the place under the finger, gaps included, and never among the finished ones', () => {
  const places = [cardTop(0) - 1, cardTop(0), cardTop(1) - 1, cardTop(1), cardTop(9)];
  expect(places.map(y => cardAt(y, 3))).toEqual([0, 0, 0, 1, 2]);
});

test.each([
  [0, 2, ['b', 'c', 'a', 'd']],
  [3, 1, ['a', 'd', 'b', 'c']],
  [1, 1, ['a', 'b', 'c', 'd']],
])('a card moves from %d to %d', (from, to, moved) => {
  expect(moveItem(['a', 'b', 'c', 'd'], from, to)).toEqual(moved);
});

test.each([
  ['near the upper edge, on the way up', {top: 20, dy: -9}, {}, -1],
  ['near the upper edge, on the way down', {top: 20, dy: 9}, {}, 0],
  ['near the lower edge, on the way down', {top: 640, dy: 9}, {}, 1],
  ['near the lower edge, on the way up', {top: 640, dy: -9}, {}, 0],
  ["on the way up at the list's beginning", {top: 20, dy: -9}, {offset: 0}, 0],
  ["on the way down at the list's end", {top: 640, dy: 9}, {offset: 900}, 0],
])('whether a dragged card scrolls the list: %s', (_, card, list, direction) => {
  expect(scrollDirection({offset: 300, height: 700, contentHeight: 1600, ...list}, {statusBar: 44, ...card})).toBe(
    direction,
  );
});
