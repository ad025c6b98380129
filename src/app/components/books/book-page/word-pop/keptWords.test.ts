import {waitFor} from '@testing-library/react';
import {reply, serve} from '@test/serve';
import type {CollectedWordRecord} from '@/models/book/wordCollectionModel';
import * as transport from '@/models/core/transport';
import {changeKeptWord, isWordKept} from './keptWords';

test('a star that is given and taken again before the service answers leaves out that word alone', async () => {
  const example = 'Gus has a long neck.';
  const other = {id: 6, word: 'long', pos: 'adj.', def: '长的', sentence: example} as CollectedWordRecord;
  let kept = [other];
  const sent: string[] = [];
  jest.spyOn(transport, 'exchange').mockImplementation(async ({method, url, body}) => {
    sent.push(method);
    if (method === 'POST') kept.push({...(body as CollectedWordRecord), id: 7});
    if (method === 'DELETE') kept = kept.filter(({id}) => !url.endsWith(`/${id}`));
    const results = [...kept];
    return {kind: 'reply', status: 200, body: method === 'GET' ? {page: 1, pageSize: 200, total: 2, results} : {url}};
  });
  const entry = {word: 'Neck,', pos: 'n.', definition: '脖子'};
  const star = (isKept: boolean) => changeKeptWord({bookId: 1, pageId: 2, entry, example, isKept}, () => true);

  star(true);
  expect(isWordKept(entry, example)).toBe(true);
  star(false);
  expect(isWordKept(entry, example)).toBe(false);
  await waitFor(() => expect(sent).toEqual(['POST', 'GET', 'DELETE']));
  expect([kept, isWordKept(entry, example)]).toEqual([[other], false]);
});

test('a word that could not be kept has no star when it is tapped again', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const exchange = serve({'POST /s/dicts/words': reply(500)});
  const entry = {word: 'tail', definition: '尾巴'};
  changeKeptWord({bookId: 1, pageId: 2, entry, example: 'A tail.', isKept: true}, () => true);
  expect(isWordKept(entry, 'A tail.')).toBe(true);
  await waitFor(() => expect(exchange).toHaveBeenCalled());
  await waitFor(() => expect(isWordKept(entry, 'A tail.')).toBe(false));
});
