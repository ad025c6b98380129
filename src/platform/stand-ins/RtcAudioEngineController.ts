import type {NativeModule} from '../native.types';

declare module '../native.types' {
  interface NativeModules {
    /** The classroom's player for sounds. */
    RtcAudioEngineController: {
      /** Answers the id of the new sound, or -1 when the file cannot be played. */
      play2d: (path: string, loop: number, volume: number) => Promise<number>;
      /** Settles when the sound has loaded. */
      setStartCallback: (id: number) => Promise<void>;
      /** Resolves when the sound has played to its end, rejects when it breaks off. */
      setFinishCallback: (id: number) => Promise<void>;
      stop: (id: number) => void;
      pause: (id: number) => void;
      resume: (id: number) => void;
      setVolume: (id: number, volume: number) => void;
      setLoop: (id: number, isLooping: boolean) => void;
      setCurrentTime: (id: number, seconds: number) => void;
      getCurrentTime: (id: number) => Promise<number>;
      getDuration: (id: number) => Promise<number>;
      /** The length of a sound file in seconds. */
      getFileDuration: (path: string) => Promise<number>;
      /** Forgets a file that is about to change. */
      uncache: (path: string) => void;
    };
  }
}

/** A recording tells its length only after somebody has looked for its end. */
const PAST_ANY_END = 1e7;

export const RtcAudioEngineController: NativeModule<'RtcAudioEngineController'> = {
  getFileDuration: (path: string) =>
    new Promise<number>((resolve, reject) => {
      const audio = new Audio(path);
      audio.onerror = () => reject(new Error('The file cannot be read'));
      audio.ondurationchange = () => {
        if (Number.isFinite(audio.duration)) resolve(audio.duration);
        else audio.currentTime = PAST_ANY_END;
      };
    }),
};
