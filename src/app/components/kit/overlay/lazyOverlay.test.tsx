import {act, render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {pageWaits} from '../loading/Loading';
import {Toast} from '../toast/Toast';
import {lazyOverlay} from './lazyOverlay';

test.each([
  ['opens as soon as its code is there', true],
  ['leaves the page free when its code can’t be fetched, and says so', false],
])('a sheet %s', async (_, isThere) => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  const toast = jest.spyOn(Toast, 'showIcon').mockReset().mockImplementation();
  const onHide = jest.fn();
  const Sheet = lazyOverlay(async () => {
    await new Promise(resolve => setTimeout(resolve, 1000));
    if (!isThere) throw new Error('offline');
    return () => <p>Sheet</p>;
  });
  render(<Sheet onHide={onHide} />);
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(pageWaits.getState().waits).toHaveLength(1);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(pageWaits.getState().waits).toEqual([]);
  expect([screen.queryByText('Sheet') !== null, onHide.mock.calls.length]).toEqual([isThere, Number(!isThere)]);
  expect(toast.mock.calls.map(([text]) => text)).toEqual(isThere ? [] : [chain.common.netError]);
  jest.useRealTimers();
});

test('a sheet whose code comes at once doesn’t make its page wait', async () => {
  jest.useFakeTimers();
  const Sheet = lazyOverlay(async () => () => <p>Sheet</p>);
  render(<Sheet onHide={() => undefined} />);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  screen.getByText('Sheet');
  expect(pageWaits.getState().waits).toEqual([]);
  jest.useRealTimers();
});
