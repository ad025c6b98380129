import {act, renderHook} from '@testing-library/react';
import {usePagedList} from './usePagedList';

type Answer = {resolve: (rows: number[], isEnd?: boolean) => Promise<void>; reject: () => Promise<void>};
let asked: string[];
let answers: Answer[];

const load = (subject: string) => (page: number) => {
  asked.push(`${subject} ${page}`);
  return new Promise<{rows: number[]; isEnd: boolean}>((resolve, reject) =>
    answers.push({
      resolve: (rows, isEnd = false) => act(async () => resolve({rows, isEnd})),
      reject: () => act(async () => reject(new Error('offline'))),
    }),
  );
};
const renderList = (failsAsWhole = false) =>
  renderHook(({subject}) => usePagedList({load: load(subject), keyOf: row => row, filters: [subject], failsAsWhole}), {
    initialProps: {subject: 'art'},
  });

beforeEach(() => {
  asked = [];
  answers = [];
  jest.spyOn(console, 'log').mockImplementation();
});

test('each page comes once, also after one that failed, and no row twice', async () => {
  const {result} = renderList();
  await answers[0].resolve([1, 2]);
  act(() => {
    result.current.onEndReached();
    result.current.onEndReached();
  });
  expect(result.current.more.loading).toBe(true);
  await answers[1].reject();
  expect([result.current.rows, result.current.more.loading, result.current.more.end]).toEqual([[1, 2], false, false]);
  act(() => result.current.more.onPress());
  await answers[2].resolve([2, 3], true);
  act(() => result.current.onEndReached());
  expect([result.current.rows, result.current.more.end]).toEqual([[1, 2, 3], true]);
  expect(asked).toEqual(['art 1', 'art 2', 'art 2']);
});

test('another filter starts anew and never shows rows of the one before', async () => {
  const {result, rerender} = renderList();
  await answers[0].resolve([1]);
  act(() => result.current.onEndReached());
  rerender({subject: 'piano'});
  expect([result.current.rows, result.current.isEmpty, result.current.fetchState.showLoading]).toEqual([
    [],
    false,
    true,
  ]);
  await answers[2].resolve([]);
  await answers[1].resolve([2]);
  expect([result.current.rows, result.current.isEmpty]).toEqual([[], true]);
  expect(asked).toEqual(['art 1', 'art 2', 'piano 1']);
});

test('a refresh replaces the rows, and a page that was still loading adds none to them', async () => {
  const {result} = renderList();
  await answers[0].resolve([1, 2]);
  act(() => result.current.onEndReached());
  act(() => void result.current.refresh.onRefresh());
  await answers[2].resolve([0, 1]);
  await answers[1].resolve([3]);
  expect(result.current.rows).toEqual([0, 1]);
  act(() => result.current.onEndReached());
  expect(asked).toEqual(['art 1', 'art 2', 'art 1', 'art 2']);
});

test('a list that fails as a whole shows the error page until it has loaded again from its first page', async () => {
  const {result} = renderList(true);
  await answers[0].resolve([1, 2]);
  act(() => result.current.onEndReached());
  await answers[1].reject();
  expect(result.current.fetchState).toMatchObject({showNetError: true, showLoading: false});
  act(() => void result.current.fetchState.onRetryFetchData!());
  expect(result.current.fetchState).toMatchObject({showNetError: true, showLoading: true});
  await answers[2].resolve([1, 2]);
  expect(result.current.fetchState).toMatchObject({showNetError: false, showLoading: false});
  expect(asked).toEqual(['art 1', 'art 2', 'art 1']);
});

test('new rows are put at the top, and the rows of all pages stay', async () => {
  const {result} = renderList();
  act(() => void result.current.addNewest());
  await answers[0].resolve([5, 4]);
  act(() => result.current.onEndReached());
  await answers[1].resolve([3, 2]);
  act(() => void result.current.addNewest());
  await answers[2].resolve([6, 5]);
  act(() => void result.current.addNewest());
  await answers[3].reject();
  expect(result.current.rows).toEqual([6, 5, 4, 3, 2]);
  act(() => result.current.onEndReached());
  expect(asked).toEqual(['art 1', 'art 2', 'art 1', 'art 1', 'art 3']);
});

test('new rows that come late are not put into the list of another filter', async () => {
  const {result, rerender} = renderList();
  await answers[0].resolve([1]);
  act(() => void result.current.addNewest());
  rerender({subject: 'piano'});
  await answers[2].resolve([7]);
  await answers[1].resolve([2, 1]);
  expect([asked, result.current.rows]).toEqual([['art 1', 'art 1', 'piano 1'], [7]]);
});
