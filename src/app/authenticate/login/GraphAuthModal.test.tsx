import {act, fireEvent, render, screen} from '@testing-library/react';
import type {ComponentProps} from 'react';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {Toast} from '@/app/components/kit/toast/Toast';
import {setLanguage} from '@/localization/language';
import type {WebView} from '@/platform/WebView';
import {GraphAuthModal} from './GraphAuthModal';

/** The page with the puzzle. It never says that it is ready. */
const mockPage = jest.fn((_: ComponentProps<typeof WebView>) => null);
jest.mock('@/platform/WebView', () => ({WebView: (props: ComponentProps<typeof WebView>) => mockPage(props)}));

test('a puzzle that doesn’t load can be cancelled, and closes by itself with a message', async () => {
  await setLanguage('en');
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  const toast = jest.spyOn(Toast, 'showIcon');
  render(<OverlayHost />);
  act(() => GraphAuthModal.show({}));
  fireEvent.click(screen.getByText('Cancel'));
  expect(screen.queryByText('Cancel')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(toast).not.toHaveBeenCalled();

  act(() => GraphAuthModal.show({}));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.queryByText('Cancel')).toBeNull();
  expect(toast).toHaveBeenCalledWith('Network error. Please try again.', 'netError');
});

test.each([
  ['closes when the parent has closed it', 'close', {}, {isOpen: false, messages: 0}],
  ['closes with a message when it has failed', 'error', {}, {isOpen: false, messages: 1}],
  ['stays open when another page says so', 'close', {origin: 'https://ads.example.com'}, {isOpen: true, messages: 0}],
])('a puzzle %s', async (_, type, {origin}: {origin?: string}, outcome) => {
  const toast = jest.spyOn(Toast, 'showIcon').mockClear().mockImplementation();
  render(<OverlayHost />);
  act(() => GraphAuthModal.show({}));
  const {url, onMessage} = mockPage.mock.lastCall![0];
  act(() => onMessage!(JSON.stringify({type}), origin ?? new URL(url!).origin));
  expect({isOpen: screen.queryByText('Cancel') !== null, messages: toast.mock.calls.length}).toEqual(outcome);
});
