import {fileModel} from '@/models/file/fileModel';
import {trackPlayer} from '@/platform/trackPlayer';
import type {TrackReports} from '@/platform/trackPlayer.types';
import type {ListenBook} from './listenBooks';
import {storyPlayer} from './storyPlayer';

const bookOf = (id: number) => ({id, name: `${id}`, logo: `${id}.png`, storyAudio: `${id}.mp3`}) as ListenBook;

test('a story is heard again and again, and at the chosen speed, until the child changes that', async () => {
  let reports: TrackReports | undefined;
  jest.spyOn(fileModel, 'getBookAudioLocalFiles').mockResolvedValue({});
  jest.spyOn(trackPlayer, 'load').mockImplementation((_, given) => (reports = given));
  jest.spyOn(trackPlayer, 'play').mockReturnValue();
  jest.spyOn(trackPlayer, 'rewind').mockReturnValue();
  const setRate = jest.spyOn(trackPlayer, 'setRate').mockReturnValue();
  storyPlayer.store.setState({playsInBackground: true});
  await storyPlayer.open(561, [bookOf(1), bookOf(2)], () => true);

  storyPlayer.setRate('1.25');
  expect(setRate).toHaveBeenLastCalledWith(1.25);
  const heardAfterEnd = () => {
    reports?.onEnded();
    return storyPlayer.store.getState().bookId;
  };
  storyPlayer.setRepeating(true);
  expect(heardAfterEnd()).toBe(1);
  storyPlayer.setRepeating(false);
  expect(heardAfterEnd()).toBe(2);
});
