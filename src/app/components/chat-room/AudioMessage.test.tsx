import {fireEvent, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {soundPlayer, type AudioPlayer} from '@/utils/audioPlayer';
import {AudioMessage} from './AudioMessage';

test('a tapped voice message is heard, and falls silent with its page', async () => {
  jest.spyOn(soundPlayer, 'getFileDuration').mockResolvedValue(3);
  let heard: string | undefined;
  const audio = {
    play: (path: string, onBegin: () => void) => {
      heard = path;
      onBegin();
    },
    destroy: () => (heard = undefined),
  } as unknown as AudioPlayer;
  function Message() {
    const [isPlaying, setPlaying] = useState(false);
    return <AudioMessage isOwn uri="file:///app/hello.mp3" {...{audio, isPlaying}} onPlaying={setPlaying} />;
  }
  const {unmount} = render(<Message />);
  fireEvent.click(await screen.findByText('3"'));
  expect(heard).toBe('/app/hello.mp3');
  unmount();
  expect(heard).toBeUndefined();
});
