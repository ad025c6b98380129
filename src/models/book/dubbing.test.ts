import type {Dubbing} from './bookRecords';
import {formatRecordUrls} from './dubbing';

test.each<[string, Dubbing | undefined, unknown]>([
  ['a list with an empty place', ['/a.wav', null], ['/a.wav', null]],
  ['one text', 'https://customer.example.com/%2Fa%20b.wav%2C%2Fc.wav', ['/a b.wav', '/c.wav']],
  ['a text that was never encoded', '/100%.wav,/b.wav', ['/100%.wav', '/b.wav']],
  ['an empty text', '', []],
  ['missing', undefined, []],
])('the recordings by page, if the dubbing is %s', (_, dubbing, pages) =>
  expect(formatRecordUrls(dubbing)).toEqual(pages),
);
