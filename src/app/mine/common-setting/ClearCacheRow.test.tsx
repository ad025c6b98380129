import {act, fireEvent, render, screen} from '@testing-library/react';
import {Toast} from '@/app/components/kit/toast/Toast';
import {files} from '@/platform/files';
import {ClearCacheRow} from './ClearCacheRow';

jest.mock('@/platform/files', () => ({files: {size: jest.fn(), remove: jest.fn()}}));

const MEGABYTE = 1_048_576;

test.each([
  ['still there', () => Promise.reject(new Error('in use')), '2M', 'fail'],
  ['gone', async () => undefined, '0M', 'success'],
])('a parent reads how much room the questions take, and is told when they are %s', async (_, remove, left, told) => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  const toast = jest.spyOn(Toast, 'showIcon').mockClear().mockImplementation();
  jest.mocked(files.size).mockResolvedValue(2 * MEGABYTE);
  jest.mocked(files.remove).mockImplementation(remove);
  const busy: boolean[] = [];
  render(<ClearCacheRow title="Clear" checkLogin={false} onLoading={isLoading => busy.push(isLoading)} />);
  await act(async () => undefined);
  screen.getByText('2M');
  fireEvent.click(screen.getByRole('button'));
  await act(async () => jest.advanceTimersByTimeAsync(5000));
  screen.getByText(left);
  expect([toast.mock.calls.map(([, icon]) => icon), busy]).toEqual([[told], [true, false]]);
  jest.useRealTimers();
});
