import {render} from '@testing-library/react';
import {serve} from '@test/serve';
import {giftCreditModel} from '@/models/mall/giftCreditModel';
import {GiftPrice} from './GiftPrice';

/** The service's ids of classes for four children, and for one. */
const [FOUR, ONE, ONE_WITH_CHOSEN_TEACHER] = [2, 7, 20];

test.each([
  ['coins', {price: 0}, '100'],
  ['lessons in a small class', {price: 2, roomTypeId: FOUR}, '小班学习次数 x2'],
  ['lessons for one child', {price: 3, roomTypeId: ONE}, '一对一学习次数 x3'],
  ['lessons with a chosen teacher', {price: 3, roomTypeId: ONE_WITH_CHOSEN_TEACHER}, '一对一学习次数 x3'],
  ['nobody knows what', {}, ''],
])('a gift costs %s', async (_, price, shown) => {
  serve({'GET /tmartItems': {7: price}});
  await giftCreditModel.getGiftCredit([7]);
  expect(render(<GiftPrice giftId={7} coins={100} />).container.textContent).toBe(shown);
});
