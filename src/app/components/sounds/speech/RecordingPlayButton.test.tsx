import {NavigationContext, type NavigationProp} from '@react-navigation/native';
import {act, render} from '@testing-library/react';
import {files} from '@/platform/files';
import {soundPlayer} from '@/utils/audioPlayer';
import {RecordingPlayButton} from './RecordingPlayButton';

test('a recording that would play below another page waits until its own page is in front', async () => {
  jest.spyOn(files, 'localPath').mockImplementation(async path => path);
  const play = jest.spyOn(soundPlayer, 'play').mockImplementation();
  let isFocused = false;
  const onFocus: (() => void)[] = [];
  const page = {
    isFocused: () => isFocused,
    addListener: (event: string, listener: () => void) => {
      if (event === 'focus') onFocus.push(listener);
      return () => undefined;
    },
  } as unknown as NavigationProp<Record<string, undefined>>;
  await act(async () => {
    render(
      <NavigationContext value={page}>
        <RecordingPlayButton visible autoPlay soundPath="own-voice.mp3" />
      </NavigationContext>,
    );
  });
  expect(play).not.toHaveBeenCalled();
  isFocused = true;
  act(() => onFocus.forEach(listener => listener()));
  expect(play).toHaveBeenCalledTimes(1);
});
