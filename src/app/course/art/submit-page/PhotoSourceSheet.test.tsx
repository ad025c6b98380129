import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {PhotoSourceSheet} from './PhotoSourceSheet';

let mockPicked: object;
jest.mock('@/app/components/answers/imagePicker', () => ({
  openCamera: async (onEnd: (picked: object) => void) => onEnd(mockPicked),
}));

test.each([
  ['takes a photo', {uri: 'a.jpg'}, [['a.jpg']]],
  ['changes its mind', {didCancel: true}, []],
  ['has no camera', {error: 'no camera'}, []],
])('a family that %s gets back to its form', async (_, picked, photos) => {
  mockPicked = picked;
  const onPickImage = jest.fn();
  render(<OverlayHost />);
  act(() => void PhotoSourceSheet.show({onPickImage}));
  fireEvent.click(screen.getByText('拍照'));
  expect(onPickImage.mock.calls).toEqual(photos);
  await waitFor(() => expect(screen.queryByText('拍照')).toBeNull());
});
