let screenLock: Promise<WakeLockSentinel> | undefined;

export const CocosController = {
  keepScreenOn: (on: boolean) => {
    screenLock?.then(lock => lock.release()).catch(() => undefined);
    screenLock = on ? navigator.wakeLock?.request('screen') : undefined;
    // A browser may keep its own counsel, as with an empty battery.
    screenLock?.catch(() => undefined);
  },
  /** The folder of the files that come with the classroom engine, such as its sounds. */
  getWriteAblePath: async () => new URL('.', document.baseURI).href.slice(0, -1),
};
