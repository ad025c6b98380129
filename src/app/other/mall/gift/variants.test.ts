import {cheapest, coinsFor, skuOf} from './variants';

const sku = (id: number, key: string, coin?: number) => ({id, sku: key, coin, logoUri: ''});
const gift = {id: 12, coin: 100, skuList: [sku(1, '12-3:7', 120), sku(2, '12-3:8', 0), sku(3, '12-3:71')]};
const option = (id: number, attributeId = 3) => ({id, attributeId, option: ''});

test.each([
  ['a variant with a price of its own', option(7), 1, 120],
  ['one that costs what the gift costs', option(8), 2, 100],
  ['one that names no price', option(71), 3, 100],
  ['an unavailable option', option(9), undefined, 100],
  ['an option with the same id of another attribute', option(7, 4), undefined, 100],
])('%s', (_, chosen, id, coins) => {
  const found = skuOf(gift, chosen);
  expect([found?.id, coinsFor(gift, found)]).toEqual([id, coins]);
});

test('the lowest price of a gift is that of its cheapest variant', () => {
  expect(cheapest({...gift, coin: 150, skuList: [sku(1, '12-3:7', 120), sku(2, '12-3:8')]})).toBe(120);
  expect(cheapest({...gift, skuList: []})).toBe(100);
});
