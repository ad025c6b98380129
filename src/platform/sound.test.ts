import {createAudioPlayer} from 'expo-audio';
import type {Sounds} from './sound.types';

jest.mock('expo-audio', () => ({createAudioPlayer: jest.fn()}));
const {sounds} = jest.requireActual<{sounds: Sounds}>('./sound.ts');

test('a phone’s sound ends with its release, and whoever still has it can call it', () => {
  let isHeard = false;
  const native = {
    addListener: () => ({remove: () => undefined}),
    play: () => (isHeard = true),
    // Takes it off a list only.
    remove: () => undefined,
    release: () => {
      isHeard = false;
      for (const call of ['play', 'pause', 'seekTo', 'remove', 'release'])
        Object.assign(native, {
          [call]: () => {
            throw new Error('released');
          },
        });
    },
  };
  jest.mocked(createAudioPlayer).mockReturnValue(native as never);
  const none = () => undefined;
  const sound = sounds.load('/song.mp3', {onLoaded: none, onFailed: none, onStopped: none});
  sound.play();
  sound.release();
  expect(isHeard).toBe(false);
  sound.stop();
  sound.release();
  expect(sound.currentTime()).toBe(0);
});
