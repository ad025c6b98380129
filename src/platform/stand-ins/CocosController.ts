import type {NativeModule} from '../native.types';

declare module '../native.types' {
  interface NativeModules {
    /** The classroom's engine. */
    CocosController: {
      initCocos2dxHelper: () => void;
      keepScreenOn: (isOn: boolean) => void;
      /** One value at a time, all of them before `start`. */
      setConfigArgs: (key: string, value: string | null) => void;
      start: () => void;
      pause: () => void;
      resume: () => void;
      /** Whether the class is held upright, as for the piano. Older engines turn every class. */
      setPortrait: (isPortrait: boolean) => void;
      /** The folder of the files that come with the engine, such as its sounds; Android only. */
      getWriteAblePath: () => Promise<string>;
      /** The path of one of these files; iPhones only. */
      fullPathForFilename: (name: string) => Promise<string>;
    };
  }
}

let screenLock: Promise<WakeLockSentinel> | undefined;

export const CocosController: NativeModule<'CocosController'> = {
  keepScreenOn: (on: boolean) => {
    screenLock?.then(lock => lock.release()).catch(() => undefined);
    screenLock = on ? navigator.wakeLock?.request('screen') : undefined;
    // A browser may keep its own counsel, as with an empty battery.
    screenLock?.catch(() => undefined);
  },
  getWriteAblePath: async () => new URL('.', document.baseURI).href.slice(0, -1),
};
