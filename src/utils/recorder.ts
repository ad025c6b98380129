import {AppState} from 'react-native';
import {FILE_PREFIX} from '@/constants/app';
import {EVENT_SOUND_BEGINS} from '@/constants/events';
import {files} from '@/platform/files';
import {nativeModule} from '@/platform/native';
import {soundPlayer} from './audioPlayer';
import {msSince, thisMoment} from './clock';
import {emitEvent} from './events';
import {log} from './log';
import {getRandomNumberByRange} from './values';

export type SoundFile = {
  /** How the phone's recorder knows it. */
  file: string;
  /** What the sound player takes. */
  path: string;
  seconds: number;
};

type Options = {
  /** Replaces an earlier recording of the same name. Without one, each has a name of its own. */
  name?: string;
  /** The longest recording, in ms. */
  mostMs?: number;
  /** Told every 100 ms how loud it is, 0 to 32767, and how long it records. Some older apps can't tell. */
  onLevel?: (level: number, ms: number) => void;
  /** It ended by itself, since the time is over or the app was left: do what the stop button does. */
  onEnd?: () => void;
};

export type Recording = {
  /**
   * By which number the native modules know it. Nothing when nothing records: the microphone cannot be had, or another
   * recording runs.
   */
  started: Promise<number | undefined>;
  /** Frees the microphone, also before it has started. Each call answers the same file, or nothing. */
  stop: () => Promise<SoundFile | undefined>;
};

const LEVEL_MS = 100;
const LETTERS = 'ABCDEFGHJKMNPQRSTWXYZabcdefhijkmnprstwxyz2345678';
/** Quality and kilobits a second. */
const MP3 = {listening: [9, 32], scoring: [1, 64]} as const;

const rtc = () => nativeModule('RtcController');

const randomName = () =>
  Array.from({length: 32}, () => LETTERS.charAt(getRandomNumberByRange(0, LETTERS.length))).join('');

/** The recording that has the microphone, and from `stop` on when that will be free again. */
let present: {isFree?: Promise<unknown>} | undefined;

const inFolder = async (fileName: string) =>
  `${await nativeModule('CocosController')?.getWriteAblePath?.()}/${fileName}`;

/** Where the mp3 file of a named recording lies. A player takes `files.localPath` of it. */
export const getRecordedMp3 = (name: string) => inFolder(`record-${name}.mp3`);

async function begin(name?: string) {
  const file = await inFolder(name === undefined ? `sound-${randomName()}.wav` : `record-${name}.wav`);
  const id = await rtc()?.StartMicRecord?.(file, 16_000, 1, -1);
  return id ? {id, file, since: thisMoment()} : undefined;
}

/** Tells the level until the returned function is called. */
function followLevel(id: number, onLevel: NonNullable<Options['onLevel']>) {
  let polls = 0;
  let isOver = false;
  const timer = setInterval(() => {
    polls += 1;
    const answer = nativeModule('DeviceMgrController')?.GetRecordLevel?.(id);
    answer?.then(level => isOver || onLevel(level, polls * LEVEL_MS)).catch(() => undefined);
  }, LEVEL_MS);
  return () => {
    isOver = true;
    clearInterval(timer);
  };
}

/**
 * Records the microphone, for which `checkAudioPermission` has asked before. There is one recording at a time:
 *
 * const recording = startRecording({mostMs: 60_000, onEnd: finish});
 * if (await recording.started) …
 * const wav = await recording.stop();
 * if (wav) send(await toMp3(wav));
 *
 * Whoever starts one calls `stop` when its view goes away.
 */
export function startRecording({name, mostMs, onLevel, onEnd}: Options = {}): Recording {
  if (present && !present.isFree) return {started: Promise.resolve(undefined), stop: async () => undefined};
  const former = present?.isFree;
  const own: typeof present = {};
  present = own;
  // Or it would be recorded too.
  soundPlayer.hush();
  emitEvent(EVENT_SOUND_BEGINS);

  const helpers: (() => void)[] = [];
  let ending: Promise<SoundFile | undefined> | undefined;

  const open = async () => {
    await former;
    return ending ? undefined : begin(name);
  };
  const beginning = open().catch(error => {
    log('recording not started', error);
    return undefined;
  });

  const end = async () => {
    const take = await beginning;
    try {
      if (!take) return undefined;
      const seconds = msSince(take.since) / 1000;
      await rtc()?.StopMicRecord?.(take.id);
      return {file: take.file, path: await files.localPath(take.file), seconds};
    } catch (error) {
      log('recording lost', error);
      return undefined;
    } finally {
      if (present === own) present = undefined;
    }
  };
  const stop = () => {
    helpers.splice(0).forEach(release => release());
    ending ??= end();
    own.isFree = ending;
    return ending;
  };
  const endByItself = () => {
    void stop();
    onEnd?.();
  };

  const started = beginning.then(take => {
    if (!take) void stop();
    if (!take || ending) return undefined;
    const leaving = AppState.addEventListener('change', state => state === 'background' && endByItself());
    helpers.push(() => leaving.remove());
    if (onLevel) helpers.push(followLevel(take.id, onLevel));
    if (mostMs) {
      const timer = setTimeout(endByItself, mostMs);
      helpers.push(() => clearTimeout(timer));
    }
    // The phone may have taken its time with the microphone.
    if (AppState.currentState === 'background') endByItself();
    return take.id;
  });
  return {started, stop};
}

/** One that an earlier run of the app has left, if it is still there. Updates move the folder it lies in. */
export async function findRecording({file, seconds}: SoundFile): Promise<SoundFile | undefined> {
  const moved = await inFolder(file.slice(file.lastIndexOf('/') + 1));
  return (await files.exists(moved)) ? {file: moved, path: await files.localPath(moved), seconds} : undefined;
}

/** The recording as an mp3 file beside it. What a machine is to score needs more of the sound than what people hear. */
export async function toMp3(wav: SoundFile, use: keyof typeof MP3 = 'listening'): Promise<SoundFile> {
  const file = wav.file.replace(/wav$/, 'mp3');
  nativeModule('RtcAudioEngineController')?.uncache?.(file);
  const [quality, kilobits] = MP3[use];
  await rtc()?.Wav2Mp3?.(wav.file, file, quality, kilobits);
  const path = await files.localPath(file);
  // A call may have silenced the microphone for a while, so the file knows its length better than the clock.
  const seconds = await soundPlayer.getFileDuration(path).catch(() => 0);
  return {file, path, seconds: seconds || wav.seconds};
}

/** A recording as uploads take it. */
export const toUpload = ({file, path}: SoundFile) => ({
  uri: FILE_PREFIX + path,
  type: `audio/${file.split('.').at(-1)}`,
  filename: file.slice(file.lastIndexOf('/') + 1),
});
