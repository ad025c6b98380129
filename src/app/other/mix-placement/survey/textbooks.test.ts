import {bookIds, STUDY_BOOKS, withBook, type KnownBooks} from './textbooks';

test.each<[string, KnownBooks, string]>([
  ['nothing', {bySeries: []}, ''],
  [
    'two series and others, whichever came first',
    withBook({bySeries: [undefined, 9], generalAnswer: 'others'}, 0, 3),
    '3,9,20',
  ],
  ['others only', {bySeries: [], generalAnswer: 'others'}, '20'],
  ['not known', {bySeries: [], generalAnswer: 'unknown'}, '0'],
  ['a book, chosen after "not known"', withBook({bySeries: [], generalAnswer: 'unknown'}, 3, 21), '21'],
  ['another level in place of the first', withBook({bySeries: [3]}, 0, 5), '5'],
])('the ids of the textbooks that the survey sends: %s', (_, known, ids) => expect(bookIds(known)).toBe(ids));

test('a chosen textbook is sent as no other one, nor as the answer that there were others', () => {
  const answers = STUDY_BOOKS.flatMap(({books}, series) =>
    books.map(id => bookIds(withBook({bySeries: []}, series, id))),
  );
  const others = bookIds({bySeries: [], generalAnswer: 'others'});
  expect(new Set([...answers, others]).size).toBe(answers.length + 1);
});
