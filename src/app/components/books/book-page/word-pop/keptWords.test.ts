import {waitFor} from '@testing-library/react';
import type {CollectedWordRecord} from '@/models/book/wordCollectionModel';
import * as transport from '@/models/core/transport';
import {changeKeptWord, isWordKept} from './keptWords';

test('a star that is given and taken again before the service answers leaves the word out', async () => {
  const kept: CollectedWordRecord[] = [];
  const sent: string[] = [];
  jest.spyOn(transport, 'exchange').mockImplementation(async ({method, url, body}) => {
    sent.push(method);
    if (method === 'POST') kept.push({...(body as CollectedWordRecord), id: 7});
    if (method === 'DELETE') kept.splice(0);
    const results = [...kept];
    return {kind: 'reply', status: 200, body: method === 'GET' ? {page: 1, pageSize: 200, total: 1, results} : {url}};
  });
  const [entry, example] = [{word: 'Neck,', pos: 'n.', definition: '脖子'}, 'Gus has a long neck.'];
  const star = (isKept: boolean) => changeKeptWord({bookId: 1, pageId: 2, entry, example, isKept}, () => true);

  star(true);
  expect(isWordKept(entry, example)).toBe(true);
  star(false);
  expect(isWordKept(entry, example)).toBe(false);
  await waitFor(() => expect(sent).toEqual(['POST', 'GET', 'DELETE']));
  expect([kept, isWordKept(entry, example)]).toEqual([[], false]);
});
