import * as transport from '../core/transport';
import {expressModel} from './expressModel';
import {giftCreditModel} from './giftCreditModel';

const answer = (body: unknown) =>
  jest.spyOn(transport, 'exchange').mockResolvedValue({kind: 'reply', status: 200, body});

test('a gift whose price the service leaves out has no known price', async () => {
  const [coins, credits] = [{price: 0}, {price: 2, afford: true}];
  answer({1: coins, 2: credits, 3: null, 4: {afford: true}});
  await giftCreditModel.getGiftCredit([1, 2, 3, 4]);
  expect(giftCreditModel.state).toEqual({1: coins, 2: credits});
});

test('a parcel without contents is listed, and so is the next one', async () => {
  answer({
    page: 1,
    pageSize: 6,
    total: 2,
    result: [
      {id: 1, expressGifts: null},
      {id: 2, expressGifts: [{name: 'Cup'}]},
    ],
  });
  await expressModel.getExpressList(1, 6);
  expect(expressModel.state.result.map(({data}) => data)).toEqual([[], [{name: 'Cup', properties: []}]]);
});
