import {lettersOf, rowsOfClasses, rowsOfCollection} from './wordRows';

test('a class word in capital and small letters is one row, and the rows stand in alphabetical order', () => {
  const rows = rowsOfClasses([
    {id: 1, word: 'sea', sentence: {english: 'Hello, sea!'}},
    {id: 2, word: 'Apple', pos: 'n.', definition: 'one'},
    {id: 3, word: 'apple', definition: 'two'},
    {id: 4, word: '10'},
    {id: 5, word: 'APPLE', definition: 'three'},
  ]);
  expect(rows.map(({word, ids}) => [word, ids])).toEqual([
    ['10', [4]],
    ['apple', [2, 3, 5]],
    ['sea', [1]],
  ]);
  expect(rows[1]!.meanings.map(({def}) => def)).toEqual(['one', 'two', 'three']);
});

test('collected words and the letters of their index stay in the order of the service', () => {
  const kept = (id: number, word: string) => ({id, word, bookId: 1, pageId: 1, def: '', pos: '', sentence: ''});
  const rows = rowsOfCollection([kept(1, 'scarf'), kept(2, 'long'), kept(3, 'scarf'), kept(4, 'star')]);
  expect(rows.map(({word, ids}) => [word, ids])).toEqual([
    ['scarf', [1, 3]],
    ['long', [2]],
    ['star', [4]],
  ]);
  expect(String.fromCodePoint(...lettersOf(rows))).toBe('sl');
});
