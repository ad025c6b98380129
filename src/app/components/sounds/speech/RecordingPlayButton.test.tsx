import {act, fireEvent, render, screen} from '@testing-library/react';
import {makePage} from '@test/page';
import {files} from '@/platform/files';
import {soundPlayer} from '@/utils/audioPlayer';
import {Alert} from '../../kit/alert/Alert';
import {RecordingPlayButton} from './RecordingPlayButton';

test('a recording that would play below another page waits until its own page is in front', async () => {
  jest.spyOn(files, 'localPath').mockImplementation(async path => path);
  const play = jest.spyOn(soundPlayer, 'play').mockImplementation();
  const {Page, uncover} = makePage(false);
  await act(async () => {
    render(
      <Page>
        <RecordingPlayButton visible autoPlay soundPath="own-voice.mp3" />
      </Page>,
    );
  });
  expect(play).not.toHaveBeenCalled();
  uncover();
  expect(play).toHaveBeenCalledTimes(1);
});

test('a child hears its voice at a press, and is told only if the recording is lost', async () => {
  jest.spyOn(files, 'localPath').mockImplementation(async path => path);
  const play = jest.spyOn(soundPlayer, 'play').mockReset().mockImplementation();
  const tell = jest.spyOn(Alert, 'show').mockImplementation();
  await act(async () => void render(<RecordingPlayButton visible soundPath="own-voice.mp3" />));
  expect(play).not.toHaveBeenCalled();
  for (const isLost of [false, true]) {
    await act(async () => void fireEvent.click(screen.getByRole('button')));
    act(() => play.mock.lastCall![2]!(!isLost, isLost));
    expect(tell).toHaveBeenCalledTimes(Number(isLost));
  }
  expect(play).toHaveBeenCalledTimes(2);
});
