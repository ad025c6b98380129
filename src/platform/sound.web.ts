import type {Sounds} from './sound.types';

export const sounds: Sounds = {
  load: (path, {onLoaded, onFailed, onStopped}) => {
    const audio = new Audio(path);
    let isLoaded = false;
    // Some phones' browsers fetch no more than this before the sound is started.
    audio.onloadedmetadata = () => {
      isLoaded = true;
      onLoaded();
    };
    audio.onerror = () => {
      if (isLoaded) onStopped(false);
      else onFailed(audio.error?.message || 'The file cannot be played');
    };
    audio.onended = () => onStopped(true);
    return {
      play: () => {
        // A browser stays silent until the page is touched. A pause that comes before the first tone is no failure.
        audio.play().catch((error: Error) => {
          if (error.name === 'NotAllowedError') onStopped(false);
        });
      },
      pause: () => audio.pause(),
      stop: () => {
        audio.pause();
        audio.currentTime = 0;
      },
      release: () => {
        audio.onloadedmetadata = audio.onerror = audio.onended = null;
        audio.pause();
        audio.removeAttribute('src');
        audio.load();
      },
      currentTime: () => audio.currentTime,
      duration: () => (Number.isFinite(audio.duration) ? audio.duration : 0),
      seek: seconds => {
        audio.currentTime = seconds;
      },
      setVolume: volume => {
        audio.volume = volume;
      },
      setLoop: isLooping => {
        audio.loop = isLooping;
      },
      setRate: rate => {
        audio.playbackRate = rate;
      },
    };
  },
  playWhenSilent: () => undefined,
};
