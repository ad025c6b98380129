import {tagPlace} from './AudioTag';
import {fitPicture} from './fitPicture';
import {reasonLines} from './reasonLines';

test.each([
  ['a wide photo fills the width', [2000, 1500], [299, 224.25]],
  ['a high photo leaves room for the comment', [300, 900], [193.33, 580]],
  ['a small photo keeps its size', [200, 100], [200, 100]],
])('%s', (_, [width, height], [drawnWidth, drawnHeight]) => {
  const drawn = fitPicture({width, height}, 299);
  expect([drawn.width, drawn.height]).toEqual([expect.closeTo(drawnWidth), expect.closeTo(drawnHeight)]);
});

test.each([
  ['0.5,0.25', {left: 149.5, top: 56.0625}],
  [undefined, {left: 0, top: 0}],
  ['left', {left: 0, top: 0}],
])('the place of a voice comment with the coordinate "%s"', (coordinate, place) => {
  expect(tagPlace({coordinate, width: 299, height: 224.25})).toEqual(place);
});

test.each([
  ['作品与课程对应不上,拍摄不全', '签上名字吧', [/^1\.作品和本课/, /^2\.提交的作品不完整/, /^3\.签上名字吧$/]],
  ['', '签上名字吧', [/^1\.签上名字吧$/]],
  [',拍摄不全', undefined, [/^2\.提交的作品不完整/]],
  [undefined, undefined, []],
])('what a parent reads for the reasons "%s" and "%s"', (reason, otherReason, lines) => {
  expect(reasonLines(reason, otherReason)).toEqual(lines.map(line => expect.stringMatching(line)));
});
