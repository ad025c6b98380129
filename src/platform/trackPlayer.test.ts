import type {AudioStatus} from 'expo-audio';
import type {BackgroundPlayer, ListenTrack} from './trackPlayer.types';

let tell: (status: Partial<AudioStatus>) => void;
const calls: string[] = [];
const mockPlayer = new Proxy(
  {addListener: (_: string, listener: typeof tell) => void (tell = listener)},
  {get: (target, name) => Reflect.get(target, name) ?? (() => void calls.push(String(name)))},
);
jest.mock('expo-audio', () => ({
  AudioModule: {AudioPlayer: class {}},
  createAudioPlayer: () => mockPlayer,
  setAudioModeAsync: async () => undefined,
}));
const {trackPlayer} = jest.requireActual<{trackPlayer: BackgroundPlayer}>('./trackPlayer.ts');

test('a phone’s lock screen gets its keys once, and what they do is told, also after a failure', () => {
  const told: unknown[] = [];
  const reports = {
    onPlaying: (isPlaying: boolean) => told.push(isPlaying),
    onEnded: () => told.push('ended'),
    onFailed: (reason: string) => told.push(reason),
    onKey: () => undefined,
  };
  const track = {url: '/duck.mp3'} as ListenTrack;
  trackPlayer.load(track, reports);
  trackPlayer.load(track, reports);
  expect(calls.filter(name => name.includes('LockScreen'))).toEqual([
    'setActiveForLockScreen',
    'updateLockScreenMetadata',
  ]);
  const heard = {isLoaded: true, playing: true};
  tell(heard);
  tell({...heard, playing: false, isBuffering: true});
  tell({...heard, playing: false});
  tell(heard);
  tell({error: 'offline'});
  tell(heard);
  expect(told).toEqual([true, false, true, 'offline', true]);
});
