import {act, render, renderHook, screen} from '@testing-library/react';
import {OverlayHost} from '../../kit/overlay/overlays';
import {useLargePicture} from './useLargePicture';

test('a photo in an answer can be seen large once it has loaded', () => {
  render(<OverlayHost />);
  const {result} = renderHook(() => useLargePicture('https://files.example.com/essay.jpg'));
  const open = () => {
    act(() => result.current.open());
    return screen.queryAllByRole('dialog').length;
  };
  expect(open()).toBe(0);
  act(() => result.current.onLoad({width: 3, height: 4}));
  expect(open()).toBe(1);
});
