import {createAudioPlayer, setAudioModeAsync} from 'expo-audio';
import type {Sounds} from './sound.types';

export const sounds: Sounds = {
  load: (path, {onLoaded, onFailed, onStopped}) => {
    const player = createAudioPlayer({uri: path.startsWith('/') ? `file://${path}` : path});
    let isLoaded = false;
    const events = player.addListener('playbackStatusUpdate', status => {
      if (status.error) {
        if (isLoaded) onStopped(false);
        else onFailed(status.error);
      } else if (status.didJustFinish) {
        if (!player.loop) onStopped(true);
      } else if (status.isLoaded && !isLoaded) {
        isLoaded = true;
        onLoaded();
      }
    });
    return {
      play: () => player.play(),
      pause: () => player.pause(),
      stop: () => {
        player.pause();
        void player.seekTo(0);
      },
      release: () => {
        events.remove();
        player.remove();
      },
      currentTime: () => player.currentTime,
      duration: () => player.duration,
      seek: seconds => void player.seekTo(seconds),
      setVolume: volume => {
        player.volume = volume;
      },
      setLoop: isLooping => {
        player.loop = isLooping;
      },
      setRate: rate => player.setPlaybackRate(rate),
    };
  },
  playWhenSilent: () => void setAudioModeAsync({playsInSilentMode: true}),
};
