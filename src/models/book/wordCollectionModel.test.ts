import * as transport from '../core/transport';
import {wordCollectionModel as model} from './wordCollectionModel';

const exchange = jest.spyOn(transport, 'exchange');

function load(page: number, ...results: ({id: number; word?: string} | null)[]) {
  exchange.mockResolvedValue({kind: 'reply', status: 200, body: {total: 5, results}});
  return model.getWords({}, page, 3);
}

test('entries without a word are left out, but count for the start of the next page', async () => {
  await load(1, {id: 1, word: 'cat'}, null, {id: 3});
  expect(model.state).toMatchObject({read: 3, results: [{word: 'cat'}]});
  await load(2, {id: 4, word: 'dog'}, {id: 5, word: 'emu'});
  // After a word was deleted, the last page is loaded again.
  exchange.mockResolvedValue({kind: 'reply', status: 200, body: undefined});
  await model.removeWord(1);
  // Otherwise the list would end too early.
  expect(model.state).toMatchObject({total: 4, read: 4});
  await load(2, {id: 5, word: 'emu'});
  expect(model.state.results.map(({word}) => word)).toEqual(['dog', 'emu']);
});
