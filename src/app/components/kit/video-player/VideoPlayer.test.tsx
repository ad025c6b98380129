import {act, render, screen} from '@testing-library/react';
import {useImperativeHandle as mockHandle} from 'react';
import {chain} from '@/localization/catalogue';
import {orientation} from '@/platform/orientation';
import {OverlayHost} from '../overlay/overlays';
import {Toast} from '../toast/Toast';
import type {ModalVideoProps} from './ModalVideo';
import {SIDEWAYS, VideoPlayer} from './VideoPlayer';

const series = [{uri: '/1.mp4'}, {uri: '/2.mp4'}];

let mockPlayer: ModalVideoProps;
jest.mock('./ModalVideo', () => ({
  ModalVideo: (props: ModalVideoProps) => {
    mockPlayer = props;
    mockHandle(props.place, () => () => [props.seriesUris![1], 60, 20]);
    return 'video';
  },
}));

const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 20)));

test.each([
  ['the child closes it', () => mockPlayer.onHide(series[1], 60, 20)],
  ['a class begins', () => VideoPlayer.dismiss(false)],
  ['another video opens', () => VideoPlayer.show('/other.mp4')],
])('where a child stopped in a series is kept once when %s', async (_, leave) => {
  const onHide = jest.fn();
  render(<OverlayHost />);
  act(() => VideoPlayer.show('/1.mp4', undefined, undefined, undefined, undefined, series, undefined, onHide));
  await settle();
  screen.getByText('video');
  act(leave);
  expect(onHide.mock.calls).toEqual([[series[1], 60, 20]]);
  act(() => VideoPlayer.dismiss());
  expect([onHide.mock.calls.length, screen.queryByText('video')]).toEqual([1, null]);
});

test('the page learns that a single film was closed', async () => {
  const onHide = jest.fn();
  render(<OverlayHost />);
  act(() => VideoPlayer.show('/1.mp4', undefined, undefined, undefined, undefined, undefined, undefined, onHide));
  await settle();
  act(() => mockPlayer.onHide());
  expect([onHide.mock.calls.length, screen.queryByText('video')]).toEqual([1, null]);
});

test('a film for a sideways phone turns it, and back at its end', async () => {
  const lock = jest.spyOn(orientation, 'lock').mockImplementation();
  render(<OverlayHost />);
  act(() => VideoPlayer.show('/1.mp4', SIDEWAYS));
  expect(lock).toHaveBeenLastCalledWith('landscape');
  await settle();
  act(() => VideoPlayer.dismiss());
  expect(lock).toHaveBeenLastCalledWith('portrait');
});

test('a player whose code can’t be fetched closes and says why', async () => {
  jest.resetModules();
  jest.doMock('./ModalVideo', () => {
    throw new Error('offline');
  });
  const tell = jest.spyOn(Toast, 'show').mockImplementation();
  render(<OverlayHost />);
  act(() => VideoPlayer.show('/1.mp4'));
  screen.getByRole('dialog');
  await settle();
  expect([screen.queryByRole('dialog'), tell.mock.calls]).toEqual([null, [[chain.common.netError]]]);
});
