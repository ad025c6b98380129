import {act, renderHook} from '@testing-library/react';
import {AppState} from 'react-native';
import {whileSystemAsks} from '@/platform/systemQuestion';
import {isAppOpen, useAppState} from './useAppState';
import {useDebounceFn} from './useDebounceFn';
import {useRefresh} from './useRefresh';
import {useThrottleFn} from './useThrottleFn';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test.each([
  ['a short refresh keeps its spinner for a second more', 300, 1300],
  ['a long one ends with its answer', 1500, 1500],
])('%s', async (_, fetchMs, spinnerMs) => {
  const fetch = jest.fn(async () => {
    await new Promise(resolve => setTimeout(resolve, fetchMs));
    throw new Error('offline');
  });
  const {result} = renderHook(() => useRefresh(fetch));
  act(() => void result.current.onRefresh());
  await pass(spinnerMs - 10);
  act(() => void result.current.onRefresh());
  expect([result.current.refreshing, fetch.mock.calls.length]).toEqual([true, 1]);
  await pass(20);
  expect(result.current.refreshing).toBe(false);
});

test('a silent refresh shows nothing', async () => {
  const {result} = renderHook(() => useRefresh(async () => undefined));
  act(() => void result.current.onRefresh(true));
  expect(result.current.refreshing).toBe(false);
});

test('a throttled call runs at once, a debounced one after the last call, both with the newest function', async () => {
  const heard: string[] = [];
  const {result, rerender, unmount} = renderHook(
    ({name}) => ({
      throttled: useThrottleFn((at: number) => heard.push(`${name} ${at}`), 100),
      debounced: useDebounceFn((at: number) => heard.push(`late ${name} ${at}`), 100),
    }),
    {initialProps: {name: 'old'}},
  );
  const callAt = async (at: number, ms: number) => {
    result.current.throttled(at);
    result.current.debounced(at);
    await pass(ms);
  };
  await callAt(0, 50);
  rerender({name: 'new'});
  await callAt(50, 60);
  await callAt(110, 120);
  await callAt(230, 0);
  unmount();
  await pass(200);
  expect(heard).toEqual(['old 0', 'new 110', 'late new 110', 'new 230']);
});

test('only a return from the background counts as one', () => {
  const heard: boolean[] = [];
  const listen = jest.spyOn(AppState, 'addEventListener');
  renderHook(() => useAppState(hasReturned => heard.push(hasReturned)));
  const change = listen.mock.calls[0][1];
  for (const state of ['inactive', 'active', 'background', 'active'] as const) act(() => change(state));
  expect(heard).toEqual([false, false, false, true]);
});

test('while Android pauses the app to ask for a permission, the family has not left it', async () => {
  const heard: boolean[] = [];
  const listen = jest.spyOn(AppState, 'addEventListener');
  renderHook(() => useAppState(hasReturned => heard.push(hasReturned)));
  const state = jest.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  const change = listen.mock.lastCall![1];
  await whileSystemAsks(async () => {
    act(() => change('background'));
    expect(isAppOpen()).toBe(true);
    act(() => change('active'));
  });
  expect(heard).toEqual([false]);
  expect(isAppOpen()).toBe(false);
  state.mockRestore();
});
