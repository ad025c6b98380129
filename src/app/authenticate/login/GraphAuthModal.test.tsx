import {act, fireEvent, render, screen} from '@testing-library/react';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {Toast} from '@/app/components/kit/toast/Toast';
import {setLanguage} from '@/localization/language';
import {GraphAuthModal} from './GraphAuthModal';

// A page that never says that it is ready.
jest.mock('@/platform/WebView', () => ({WebView: () => null}));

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
