/** A recording tells its length only after somebody has looked for its end. */
const PAST_ANY_END = 1e7;

export const RtcAudioEngineController = {
  /** The length of a sound file in seconds. */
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
