import {act, render} from '@testing-library/react';
import {PageDirection, TestQuestionType} from '@/constants/tests';
import {files} from '@/platform/files';
import {soundPlayer} from '@/utils/audioPlayer';
import {FluencyReplay} from './FluencyReplay';

test('a child hears all that it has read, one recording after the other', async () => {
  jest.useFakeTimers();
  jest.spyOn(files, 'localPath').mockImplementation(async path => path);
  const play = jest.spyOn(soundPlayer, 'play').mockReturnValue();
  const type = TestQuestionType.Recognition;
  const tests = [
    {id: 1, type, statement: 'My cat'},
    {id: 2, type, dialogues: [{id: 20, answer: 'It is black'}]},
    {id: 3, type, statement: 'and white'},
  ] as never;
  const words = {instruction: '', instructionEn: ''};
  render(<FluencyReplay tests={tests} fileList={{}} pageDirection={PageDirection.Next} {...words} />);
  for (let heard = 0; heard < 3; heard += 1) {
    await act(() => jest.advanceTimersByTimeAsync(2000));
    await act(async () => play.mock.lastCall![2]?.(true));
  }
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(play.mock.calls.map(([path]) => path)).toEqual([
    expect.stringMatching(/-1\.mp3$/),
    expect.stringMatching(/-2-20\.mp3$/),
    expect.stringMatching(/-3\.mp3$/),
  ]);
});
