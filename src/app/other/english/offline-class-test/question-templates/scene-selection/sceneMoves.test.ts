import {ItemMoveType, moveTypeOf, wayOut, wayTo} from './sceneMoves';

const {Freeze, Outside, TranslateRotation, TranslateStraight} = ItemMoveType;

test.each([
  ['without a destination leaves the window', undefined, undefined, Outside],
  ['that is almost at its destination stays', {x: 109.9, y: 90.1}, undefined, Freeze],
  ['that moves in only one direction jumps too', {x: 110, y: 100}, undefined, TranslateRotation],
  ['of a question with straight moves doesn’t jump', {x: 300, y: 100}, 'straight', TranslateStraight],
])('a thing %s', (_, away, mode, type) => expect(moveTypeOf({x: 100, y: 100}, away, mode)).toBe(type));

test.each([
  ['jumps over a higher place', 300, 200, 40, -180],
  ['jumps no higher than the window', 100, 50, 80, -60],
  ['goes down before it lands lower', 200, 260, 40, 50],
])('a thing %s', (_, from, to, height, turningPoint) => {
  const way = wayTo({x: 100, y: from}, {x: 300, y: to}, {isJump: true, height, dip: 50});
  expect(way.y).toEqual([0, turningPoint, to - from]);
});

test('a thing without a destination ends just above the window', () => {
  expect(wayOut({x: 100, y: 200}, 40, true)).toMatchObject({x: [0, -35, -50], y: [0, -55, -220]});
});
