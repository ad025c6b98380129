import * as transport from '../core/transport';
import {personalScoreModel as model} from './personalScoreModel';

const exchange = jest.spyOn(transport, 'exchange');
const answer = (body: unknown) => exchange.mockResolvedValueOnce({kind: 'reply', status: 200, body});

test('saved changes show in the list, even if it can’t be reloaded', async () => {
  answer([{id: 1, title: 'Rain'}, {id: 2}]);
  await model.getScoreList();
  answer({id: 3});
  await model.addScore('Snow', ['a.jpg']);
  answer(undefined);
  await model.updateScore(1, 'Sun', ['b.jpg']);
  answer(undefined);
  await model.deleteScore(2);
  exchange.mockResolvedValueOnce({kind: 'reply', status: 500, body: undefined});
  await expect(model.getScoreList()).rejects.toThrow();
  expect(model.state.scoreList).toEqual([
    {id: 3, title: 'Snow', scoreUris: ['a.jpg']},
    {id: 1, title: 'Sun', scoreUris: ['b.jpg']},
  ]);
});
