import type {NativeModules} from '@/platform/native.types';

export type Dlna = NativeModules['DlnaController'];
export type TvPosition = Awaited<ReturnType<Dlna['getPosition']>>;

export const TV_STATE = {STOPPED: 'STOPPED', PLAYING: 'PLAYING', PAUSED_PLAYBACK: 'PAUSED_PLAYBACK'} as const;

/** Seconds of a TV's time; 0 when it tells none. */
export function tvSeconds(time: string) {
  const [hours, minutes, seconds] = time.split(':').map(Number);
  return 3600 * hours + 60 * minutes + seconds || 0;
}

/** Whether a TV that has stopped had come to the end, or somebody stopped it on the way. */
export function hasPlayedToEnd({AbsTime, TrackDuration}: TvPosition) {
  const at = tvSeconds(AbsTime);
  return at > 0 && at >= tvSeconds(TrackDuration);
}
