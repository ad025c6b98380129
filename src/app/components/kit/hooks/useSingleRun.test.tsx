import {act, renderHook} from '@testing-library/react';
import {RequestFailure, type ApiRequest} from '@/models/core/request';
import {useSingleRun} from './useSingleRun';

test('a class is booked once, however often one presses, and again after a refusal', async () => {
  const ends: ((failure?: Error) => void)[] = [];
  const book = () => new Promise<void>((resolve, reject) => ends.push(error => (error ? reject(error) : resolve())));
  const {result} = renderHook(() => useSingleRun(book));
  act(() => {
    result.current.run();
    result.current.run();
  });
  expect([ends.length, result.current.isRunning]).toEqual([1, true]);
  await act(async () => ends[0](new RequestFailure({} as ApiRequest<unknown>, 'The class is full')));
  expect(result.current.isRunning).toBe(false);
  act(() => void result.current.run());
  expect(ends).toHaveLength(2);
});
