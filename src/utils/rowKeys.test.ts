import {withKeys} from './rowKeys';

test('equal rows of a page get different keys, and a row that comes again on the next page the same one', () => {
  const use = {at: 1, count: 2};
  const keys = withKeys([use, {...use}, {at: 2, count: 2}]).map(({key}) => key);
  expect(new Set(keys).size).toBe(3);
  expect(withKeys([{...use}])[0].key).toBe(keys[0]);
});
