import {act, render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {OverlayHost} from '../kit/overlay/overlays';
import {showPurpose} from './PermissionPurposeBanner';

test('a family reads what the camera is for before the phone asks, and the words disappear by themselves', async () => {
  jest.useFakeTimers();
  render(<OverlayHost />);
  const ask = jest.fn();
  act(() => void showPurpose({title: 'permission.cameraTitle', content: 'permission.cameraTips'}).then(ask));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  screen.getByText(chain.permission.cameraTips);
  expect(ask).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.queryByText(chain.permission.cameraTips)).toBeNull();
  jest.useRealTimers();
});
