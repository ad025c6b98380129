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
