import * as transport from '../core/transport';
import {expressModel} from './expressModel';
import {giftCreditModel} from './giftCreditModel';
import {unActiveExpressModel} from './unActiveExpressModel';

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

test('parcels are listed page by page, each once though a new one has come meanwhile, and anew after a reload', async () => {
  const load = async (page: number, ...ids: number[]) => {
    answer({page, pageSize: 2, total: 4, result: ids.map(id => ({id}))});
    await expressModel.getExpressList(page, 2);
    return expressModel.state.result.map(({id}) => id);
  };
  expect([await load(1, 3, 2), await load(2, 2, 1), await load(1, 4, 3)]).toEqual([
    [3, 2],
    [3, 2, 1],
    [4, 3],
  ]);
});

test('a box of art materials is announced only to a family with art lessons', async () => {
  const announced = async (...lessons: object[]) => {
    answer(lessons);
    await unActiveExpressModel.getList();
    return unActiveExpressModel.state.box?.data.map(({amount}) => amount);
  };
  expect([await announced({id: 1}, {id: 2}), await announced()]).toEqual([[2], undefined]);
});
