import {downloadFraction} from './downloadFraction';

test.each([
  ['nothing counted yet', 0, 0, true, 0],
  ['half, the view still preparing', 50, 25, true, 0.49],
  ['half', 50, 25, false, 0.5],
  ['all, the view still preparing', 50, 50, true, 0.98],
  ['files of a failed download counted once more', 50, 57, false, 1],
])('the progress of a download: %s', (_, total, done, isPreparing, fraction) =>
  expect(downloadFraction(total, done, isPreparing)).toBeCloseTo(fraction),
);
