import {act, renderHook} from '@testing-library/react';
import {changeSignIn} from '@/models/core/signIn';
import {useFetch} from './useFetch';

type Run = {resolve: (lesson: string) => void; reject: (error: Error) => void};
let runs: Run[];
const load = () => new Promise<string>((resolve, reject) => runs.push({resolve, reject}));
const flagsOf = ({loading, ready, netError}: ReturnType<typeof useFetch>) =>
  Object.entries({loading, ready, netError})
    .filter(([, isOn]) => isOn)
    .map(([name]) => name)
    .join();

beforeEach(() => {
  runs = [];
  jest.spyOn(console, 'log').mockImplementation();
});

test('the error page stays while a retry is running', async () => {
  const {result} = renderHook(() => useFetch(load));
  expect(flagsOf(result.current)).toBe('loading');
  await act(async () => runs[0].reject(new Error('offline')));
  expect(flagsOf(result.current)).toBe('netError');
  await act(async () => void result.current.onRetryFetch());
  expect(flagsOf(result.current)).toBe('loading,netError');
  await act(async () => runs[1].resolve('Lesson 1'));
  expect(flagsOf(result.current)).toBe('ready');
});

test('only the newest course is shown, and nothing once the page has closed', async () => {
  const shown: string[] = [];
  const {result, rerender, unmount} = renderHook(
    ({course}) => useFetch(load, [course], {onSuccess: lesson => void shown.push(lesson)}),
    {initialProps: {course: 1}},
  );
  rerender({course: 2});
  await act(async () => runs[1].resolve('of course 2'));
  await act(async () => runs[0].resolve('of course 1'));
  expect([shown, flagsOf(result.current)]).toEqual([['of course 2'], 'ready']);

  rerender({course: 3});
  expect(flagsOf(result.current)).toBe('loading');
  unmount();
  await act(async () => runs[2].resolve('of course 3'));
  expect(shown).toEqual(['of course 2']);
});

test('a page loads anew for another child, and shows nothing of the one before', async () => {
  const {result} = renderHook(() => useFetch(load));
  act(() => changeSignIn());
  await act(async () => runs[0].resolve('of the one before'));
  expect(flagsOf(result.current)).toBe('loading');
  await act(async () => runs[1].resolve('of the other child'));
  expect(flagsOf(result.current)).toBe('ready');
});

test('a page that cannot use its data shows the error page', async () => {
  const {result} = renderHook(() =>
    useFetch(load, [], {
      onSuccess: () => {
        throw new Error('no lessons');
      },
    }),
  );
  await act(async () => runs[0].resolve('Lesson 1'));
  expect(flagsOf(result.current)).toBe('netError');
});

test('rows from the last visit are shown while the page loads, never those of another course', async () => {
  const drawn: string[] = [];
  const {result, rerender} = renderHook(
    ({course, hasContent}) => {
      const {fetchState} = useFetch(load, [course], {hasContent});
      const {showLoading, showContent, showNetError} = fetchState;
      drawn.push(`${course}${showLoading ? ' loading' : ''}${showContent ? ' content' : ''}`);
      return showNetError;
    },
    {initialProps: {course: 1, hasContent: true}},
  );
  await act(async () => runs[0].resolve('of course 1'));
  rerender({course: 2, hasContent: false});
  await act(async () => runs[1].reject(new Error('offline')));
  expect([...new Set(drawn)]).toEqual(['1 content', '2 loading', '2']);
  expect(result.current).toBe(true);
});
