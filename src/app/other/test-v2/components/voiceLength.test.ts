import {inMinutes} from './voiceLength';

test.each([
  [0, ''],
  [3.4, '3"'],
  [59.6, '60"'],
  [60, "1'"],
  [65, '1\'5"'],
  [119.7, "2'"],
  [359.8, "5'"],
])('%s seconds are %s', (seconds, label) => expect(inMinutes(seconds)).toBe(label));
