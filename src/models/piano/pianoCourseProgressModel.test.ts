import {serve} from '@test/serve';
import {pianoCourseProgressModel} from './pianoCourseProgressModel';

test('the pieces and books that a child has played stay marked when others are loaded', async () => {
  const askedIds = (ids: unknown) => String(ids).split(',').map(Number);
  serve({
    'GET /books/scores': ({query}) => askedIds(query?.scoreIds).map(scoreId => ({scoreId, status: 1})),
    'GET /scores/books': ({query}) => askedIds(query?.bookIds).map(bookId => ({bookId, progress: 0.5})),
  });
  const {getScoreProgress, getBookProgress} = pianoCourseProgressModel;
  for (const ids of [[5, 6], [], [7]]) await Promise.all([getScoreProgress(ids), getBookProgress(ids)]);
  const {scoresProgress, booksProgress} = pianoCourseProgressModel.state;
  expect([scoresProgress, booksProgress].map(Object.keys)).toEqual([
    ['5', '6', '7'],
    ['5', '6', '7'],
  ]);
});
