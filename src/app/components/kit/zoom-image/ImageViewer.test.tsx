import {act, render, screen} from '@testing-library/react';
import {OverlayHost} from '../overlay/overlays';
import {ImageViewer} from './ImageViewer';

test('a tap on a large picture closes it, and a drag moves it', async () => {
  jest.useFakeTimers();
  const {container} = render(<OverlayHost />);
  act(() => void ImageViewer.show({source: {uri: 'homework.png'}, width: 375, height: 812}));
  const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));
  await pass();
  const touch = (distance: number) => {
    const send = (type: string, pageY: number) => {
      const event = new MouseEvent(type, {bubbles: true, buttons: 1});
      Object.defineProperties(event, {pageX: {value: 100}, pageY: {value: pageY}});
      act(() => void container.querySelector('img')!.dispatchEvent(event));
    };
    send('mousedown', 400);
    if (distance) send('mousemove', 400 + distance);
    send('mouseup', 400 + distance);
  };
  touch(100);
  await pass();
  screen.getByRole('dialog');
  touch(0);
  await pass();
  expect(screen.queryByRole('dialog')).toBeNull();
  jest.useRealTimers();
});
