import * as transport from '../core/transport';
import {bookModel} from './bookModel';

test('what the service leaves out of a book is filled in, also when the book is shown again from memory', async () => {
  const timeBase = [{begin: '0', end: '1'}, null];
  const mobilePages = [{id: 1}, {id: 2, sentences: [{englishSentence: 'Hi you!', timeBase, config: {axisX: 7}}]}];
  const exchange = jest.spyOn(transport, 'exchange');
  exchange.mockResolvedValue({kind: 'reply', status: 200, body: {id: 5, name: 'Pip', mobilePages}});
  await bookModel.getBook(5);
  bookModel.clearBookDetail();
  await bookModel.getBook(5);
  expect(exchange).toHaveBeenCalledTimes(1);

  const [first, second] = bookModel.state[5]!.mobilePages;
  expect(first).toEqual({id: 1, sentences: []});
  expect(second!.sentences).toEqual([
    {
      englishSentence: 'Hi you!',
      words: [],
      timeBase: [{begin: '0', end: '1'}, {}],
      config: expect.objectContaining({axisX: 7, axisY: 0, base: 1000}),
    },
  ]);
});
