import {act, fireEvent, render, screen} from '@testing-library/react';
import {Toast} from '@/app/components/kit/toast/Toast';
import {album} from '@/platform/album';
import {DownloadHomeworkButton} from './DownloadHomeworkButton';

jest.mock('@/app/components/permissions/permissions', () => ({
  checkPhotoLibraryPermission: (onGranted: () => void) => onGranted(),
}));

test('a worksheet counts as saved only if it is among the photos', async () => {
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  const save = jest.spyOn(album, 'savePicture').mockRejectedValueOnce(new Error('full')).mockResolvedValue();
  render(<DownloadHomeworkButton uri="file:///sheet.png" />);
  const press = () => act(async () => void fireEvent.click(screen.getByRole('button')));
  await press();
  expect([save.mock.calls, toast.mock.calls.length]).toEqual([[['file:///sheet.png']], 0]);
  await press();
  expect([save.mock.calls.length, toast.mock.calls.length]).toEqual([2, 1]);
});
