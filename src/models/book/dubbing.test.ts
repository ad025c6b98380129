import type {Dubbing} from './bookRecords';
import {formatRecordUrls} from './dubbing';

test.each<[string, Dubbing | undefined, unknown]>([
  ['a list with a hole', ['/a.wav', null], ['/a.wav', null]],
  ['one text', 'https://customer.example.com/%2Fa%20b.wav%2C%2Fc.wav', ['/a b.wav', '/c.wav']],
  ['a text that was never encoded', '/100%.wav,/b.wav', ['/100%.wav', '/b.wav']],
  ['none', '', []],
  ['nothing', undefined, []],
])('a dubbing that is %s', (_, dubbing, pages) => expect(formatRecordUrls(dubbing)).toEqual(pages));
