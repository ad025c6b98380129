import * as transport from '../core/transport';
import {productModel} from './productModel';

const refused = (code: string): transport.Reply => ({kind: 'reply', status: 400, body: {code}});

test.each<[string, transport.Reply, boolean]>([
  ['a product that was bought already', refused('product.rejected.by.bought.products'), true],
  ['one that is refused for another reason', refused('product.not.found'), false],
  ['one that nobody can ask about', {kind: 'offline'}, false],
  ['one that can be bought', {kind: 'reply', status: 200, body: undefined}, false],
])('%s', async (_, reply, isBought) => {
  jest.spyOn(transport, 'exchange').mockResolvedValue(reply);
  expect(await productModel.checkProductBuyValidity(3)).toBe(isBought);
});

test('a class with a chosen teacher can be booked when the service names no lengths for it', async () => {
  const wish = {appIds: 0, businessEntityId: 4, roomType: 20, beginAt: 1_800_000_000, lessonId: 1};
  jest.spyOn(transport, 'exchange').mockResolvedValue({kind: 'reply', status: 200, body: undefined});
  await expect(productModel.getScheduleProduct(wish)).resolves.toMatchObject({response: undefined});
});
