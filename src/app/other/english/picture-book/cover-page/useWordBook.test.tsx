import {act, renderHook} from '@testing-library/react';
import * as transport from '@/models/core/transport';
import {useWordBook} from './useWordBook';

const exchange = jest.spyOn(transport, 'exchange');
const answer = (body: unknown) => exchange.mockResolvedValue({kind: 'reply', status: 200, body});
const wanted = {lessonId: 5, level: 'A', uniqueId: 'english-reading-5-1', cover: '', name: 'Pip', words: ['nest']};
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers();
  exchange.mockClear();
});
afterEach(() => jest.useRealTimers());

test('a word book is asked for until it is there', async () => {
  answer({status: 'pending'});
  const {result} = renderHook(() => useWordBook(wanted));
  await pass(5000);
  expect([exchange.mock.calls.length, result.current.isWaiting]).toEqual([2, true]);
  answer({status: 'done', outputPath: '/nest.pdf'});
  await pass(5000);
  expect([result.current.path, result.current.isWaiting]).toEqual(['/nest.pdf', false]);
  await pass(60_000);
  expect(exchange).toHaveBeenCalledTimes(3);
});

test('the requests end with the page, also if an answer comes later', async () => {
  let reply = (_: transport.Reply) => undefined as void;
  exchange.mockReturnValue(new Promise(resolve => (reply = resolve)));
  const {unmount} = renderHook(() => useWordBook(wanted));
  await pass(0);
  unmount();
  reply({kind: 'reply', status: 200, body: {status: 'pending'}});
  await pass(60_000);
  expect(exchange).toHaveBeenCalledTimes(1);
});
