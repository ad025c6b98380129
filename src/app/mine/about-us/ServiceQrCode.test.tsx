import {act, fireEvent, render, screen} from '@testing-library/react';
import {Toast} from '@/app/components/kit/toast/Toast';
import * as permissions from '@/app/components/permissions/permissions';
import {chain} from '@/localization/catalogue';
import {album} from '@/platform/album';
import * as capture from '@/platform/capture';
import {ServiceQrCode} from './ServiceQrCode';

test.each([
  ['saved by a long press', async () => undefined, 1],
  ['not saved, since the phone is full', () => Promise.reject(new Error('full')), 0],
])('a parent is told if the code of the customer service is %s', async (_, savePicture, told) => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(permissions, 'checkPhotoLibraryPermission').mockImplementation(async onGranted => onGranted());
  jest.spyOn(capture, 'captureView').mockResolvedValue('code.png');
  const save = jest
    .spyOn(album, 'savePicture')
    .mockClear()
    .mockImplementation(savePicture as never);
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  render(<ServiceQrCode />);
  const code = screen.getByRole('button', {name: chain.setting.service});
  fireEvent.mouseDown(code, {buttons: 1});
  await act(async () => jest.advanceTimersByTimeAsync(1000));
  expect([save.mock.calls, toast.mock.calls.length]).toEqual([[['code.png']], told]);
  jest.useRealTimers();
});
