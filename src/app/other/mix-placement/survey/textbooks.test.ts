import {bookIds, withBook, type KnownBooks} from './textbooks';

test.each<[string, KnownBooks, string]>([
  ['nothing', {bySeries: []}, ''],
  ['two series and others, whichever came first', withBook({bySeries: [undefined, 9], rest: 'others'}, 0, 3), '3,9,20'],
  ['others only', {bySeries: [], rest: 'others'}, '20'],
  ['not known', {bySeries: [], rest: 'unknown'}, '0'],
  ['a book after all', withBook({bySeries: [], rest: 'unknown'}, 3, 21), '21'],
  ['another level', withBook({bySeries: [3]}, 0, 5), '5'],
])('the survey is told of textbooks: %s', (_, known, ids) => expect(bookIds(known)).toBe(ids));
