import {EventTypeId} from '@/constants/parcels';
import {describeItem} from './parcels';

const {artBook, Mall, Textbook} = EventTypeId;

test.each([
  ['one choice', ['草莓粉'], Mall, '草莓粉'],
  ['the first two of three', ['Level 3', 'Unit 4', 'Book 2'], Textbook, 'Level 3 Unit 4'],
  ['a unit of an art lesson', ['Level 1', 'Unit 4'], artBook, 'Level 1 单元 4'],
  ['nothing', [], Mall, ''],
])('an item with %s', (_, values, origin, description) => {
  const properties = values.map(value => ({property: '', value}));
  expect(describeItem({name: '', logoUri: '', amount: 1, properties}, origin)).toBe(description);
});
