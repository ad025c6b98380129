import {act, fireEvent, render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import * as phone from '@/platform/device';
import type {VideoControllerProps} from '../video-controller/props';
import {ModalVideo} from './ModalVideo';

let mockVideo: VideoControllerProps | undefined;
/** The second of the film that the child sees. */
let mockSecond = 0;
jest.mock('../video-controller/VideoController', () => ({
  VideoController: (props: VideoControllerProps) => {
    // Only another address makes a player begin anew by itself.
    if (props.uri !== mockVideo?.uri) mockSecond = 0;
    props.refs!.video!.current = {seek: seconds => void (mockSecond = seconds)};
    mockVideo = props;
    return null;
  },
}));

// Two lessons may share a film.
const series = ['/song.mp4', '/film.mp4', '/film.mp4'].map((uri, lesson) => ({uri, lesson}));
const NEXT = chain.common.playNext({second: 5});

const play = (currentTime: number) =>
  act(() => {
    mockSecond = currentTime;
    mockVideo!.onProgress!({currentTime, playableDuration: 60});
  });
const end = () => {
  play(59.8);
  act(() => mockVideo!.onEnded!(60));
};
const press = (name: string) => fireEvent.click(screen.getByText(name));

test.each([
  ['an iPhone', true],
  ['an Android phone', false],
])('on %s each film of a series starts anew, and the place where a child stops is kept', (_, isIos) => {
  jest.replaceProperty(phone, 'isIos', isIos);
  mockVideo = undefined;
  const [onHide, onVideoEnd] = [jest.fn(), jest.fn()];
  render(<ModalVideo uri="/song.mp4" seriesUris={series} seekTime={20} {...{onHide, onVideoEnd}} />);
  const now = () => [mockVideo!.uri, mockSecond, mockVideo!.forcePause, screen.queryByText(NEXT)];
  act(() => mockVideo!.onLoadSuccess!({duration: 60.4}));
  expect(now()).toEqual(['/song.mp4', 20, false, null]);

  for (const [button, uri] of [
    [chain.common.playAgain, '/song.mp4'],
    [NEXT, '/film.mp4'],
    [NEXT, '/film.mp4'],
  ]) {
    end();
    press(button);
    expect(now()).toEqual([uri, 0, false, null]);
  }
  end();
  expect(screen.queryByText(NEXT)).toBeNull();
  expect(onVideoEnd.mock.calls).toEqual([0, 0, 1, 2].map(lesson => [series[lesson], 60, 59]));
  play(12.3);
  act(() => mockVideo!.onClose!());
  expect(onHide.mock.calls).toEqual([[series[2], 60, 12]]);
});
