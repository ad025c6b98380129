import type {SentenceLayout} from '@/models/book/bookRecords';
import {getBookImageScale, lookOf, stateColorsOf} from './sentenceLook';

test.each([
  ['a phone, with black beside the picture', 812, 375, {realWidth: 667, offsetX: -72.5, offsetY: 0}],
  ['a tablet, with black above and below', 1024, 768, {realWidth: 1024, offsetX: 0, offsetY: -96.1}],
])('a picture on %s', (_, width, height, expected) => {
  const scale = getBookImageScale({width, height});
  // Adding 0 turns -0 into 0. The comparison would tell them apart.
  expect(Object.values(scale).map(value => Math.round(value * 10) / 10 + 0)).toEqual(Object.values(expected));
});

const layout: SentenceLayout = {
  ...{base: 1000, axisX: 100, axisY: 50, width: 400, height: 60, fontSize: 46, lineHeight: 60, degree: 0},
  ...{fontColor: '#000000', fontFamily: 'GothamRounded-Bold', textAlign: 'left', highlightColor: ''},
};
const image = {realWidth: 1000, offsetX: -30, offsetY: -20};

test('a sentence stands where the book has it, and its loudspeaker before it', () => {
  const still = lookOf(layout, image, false).block;
  expect([still.left, still.top]).toEqual([130, 70]);
  const live = lookOf(layout, image, true).block;
  const gutter = Number(live.paddingLeft);
  expect([Number(live.left) + gutter, Number(live.width) - gutter]).toEqual([still.left, still.width]);
});

test('lines that would overlap get more height', () => {
  const {block, text} = lookOf({...layout, lineHeight: 40}, image, false);
  expect([block.top, text.lineHeight]).toEqual([67, 46]);
});

test('only white that is written as `#ffffff` stands for a dark picture', () => {
  expect(stateColorsOf('#FFFFFF')).toBe(stateColorsOf('#000000'));
  expect(stateColorsOf('#ffffff')).not.toBe(stateColorsOf('#000000'));
});
