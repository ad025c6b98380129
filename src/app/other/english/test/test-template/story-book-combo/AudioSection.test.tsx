import {act, fireEvent, render, screen} from '@testing-library/react';
import {ProgressBar} from '@/app/components/kit/progress-bar/ProgressBar';
import {chain} from '@/localization/catalogue';
import {AudioSection} from './AudioSection';

const log: unknown[] = [];
let end: (isFinished: boolean) => void = () => {};
const mockPlayer = {
  getFileDuration: async () => 60,
  getDuration: async () => 60,
  getCurrentTime: async () => 30,
  play: (path: string, onLoaded: () => void, onEnd: typeof end) => {
    log.push(path);
    end = onEnd;
    onLoaded();
  },
  pause: () => log.push('pause'),
  resume: () => log.push('resume'),
  setCurrentTime: (seconds: number) => log.push(seconds),
  destroy: () => undefined,
};
jest.mock('@/utils/audioPlayer', () => ({
  ...jest.requireActual('@/utils/audioPlayer'),
  AudioPlayer: jest.fn(() => mockPlayer),
}));
jest.mock('@/app/components/kit/progress-bar/ProgressBar', () => ({ProgressBar: jest.fn(() => null)}));

test('a child can pause the sound that its questions are about, go on, and hear any part of it again', async () => {
  const bar = () => jest.mocked(ProgressBar).mock.lastCall![0];
  const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', {name})));
  const {play, pause} = chain.iconLabels;

  render(<AudioSection soundUri="/ducks.mp3" />);
  await press(play);
  await screen.findByText('00:30 / 01:00');
  await press(pause);
  await press(play);
  expect(log).toEqual(['/ducks.mp3', 'pause', 'resume']);

  await act(async () => bar().onBarPress?.(0.25));
  expect(log.splice(0).slice(3)).toEqual([15, 'resume']);
  await act(async () => end(true));
  await screen.findByText('01:00 / 01:00');
  await act(async () => bar().onBarPress?.(0.5));
  expect(log).toEqual(['/ducks.mp3', 30]);
});
