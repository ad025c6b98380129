import {serve} from '@test/serve';
import {loadCover} from './loadCover';

/** The service's numbers for three kinds of lessons, and for one that is over. */
const [SCHOOL_CLASS, READING, STARTER_READING] = [18, 70, 152];
const DONE = 'done';

test.each([
  ['at a local school', SCHOOL_CLASS, undefined],
  ['of one-to-one reading', READING, ['boat']],
  ['of one-to-one reading for beginners', STARTER_READING, ['boat']],
])('the words that a family can take home from a lesson %s', async (_, seriesId, words) => {
  serve({
    'GET /tarvo/books/1': {id: 1, name: 'The boat', logoUri: 'boat.jpg'},
    'GET /courses/2/lessons/5': {lessonId: 5, status: DONE},
    'GET /s/progress/books': [],
    'GET /courses/2': {id: 2, name: 'L1'},
    'GET /s/inclass-notes/words': [{words: ['boat']}],
    'GET /s/user': {id: 1},
  });
  const order = await loadCover({id: 1, courseId: 2, lessonId: 5, seriesId});
  expect(order?.words).toEqual(words);
});
