import {boxTitle, findItem, listTitle, valueOf} from './items';

const byId = [
  {id: 5, key: 1, title: 'Level 5', short: 'L5'},
  {id: 6, key: 5, title: 'Level 6', short: 'L6'},
];
const byKey = [
  {key: 0, name: 'English'},
  {key: 2, name: 'Art'},
];
const withZero = [
  {id: -1, name: 'All'},
  {id: 0, name: 'English'},
];

test.each([
  ['by its id, whatever field is named', findItem(byId, 5, 'key'), byId[0]],
  ['by the named field', findItem(byKey, 2, 'key'), byKey[1]],
  ['by the id 0', findItem(withZero, 0, 'id'), withZero[1]],
  ['nowhere, so the first one is taken', findItem(byId, 9), byId[0]],
])('the item of a value is found %s', (_, found, item) => expect(found).toBe(item));

test('titles and values come from the named fields', () => {
  expect([boxTitle(byId[1], {activeTitleKey: 'short'}), listTitle(byId[1], {})]).toEqual(['L6', 'Level 6']);
  expect([boxTitle(byKey[0], {titleKey: 'name'}), listTitle(byKey[0], {titleKey: 'name'})]).toEqual([
    'English',
    'English',
  ]);
  expect([valueOf(byKey[0], 'key'), valueOf(byId[0])]).toEqual([0, 5]);
});
