import {fitted, within} from './zoomBounds';

const phone = {width: 400, height: 800};

test('a wide picture takes the whole width, or the share of it that was asked for', () => {
  expect(fitted({width: 2000, height: 1000}, phone, 1)).toEqual({width: 400, height: 200});
  expect(fitted({width: 2000, height: 1000}, phone, 0.5)).toEqual({width: 200, height: 100});
});

test.each([
  ['stays in the middle at its own size', {x: 50, y: -50}, 1, {x: 0, y: 0}],
  ['moves until its edge meets that of the window', {x: 500, y: 50}, 3, {x: 400 / 3, y: 0}],
  ['moves as far to the other side', {x: -500, y: 0}, 3, {x: -400 / 3, y: 0}],
  ['is left where it may be', {x: 25, y: 0}, 3, {x: 25, y: 0}],
])('the picture %s', (_, wanted, zoom, offset) => {
  const {x, y} = within(wanted, {width: 400, height: 200}, phone, zoom);
  expect(x).toBeCloseTo(offset.x);
  expect(y).toBeCloseTo(offset.y);
});
