/** The phone's way to TVs on the same network. */
export type Dlna = {
  start: () => Promise<void>;
  /** What it finds comes as device-change events. */
  search: () => Promise<void>;
  /** Names by id. */
  getDevices: () => Promise<Record<string, string>>;
  /** Settles when the TV plays the address. */
  openUrl: (id: string, address: string) => Promise<void>;
  seek: (id: string, seconds: number) => Promise<void>;
  getInfo: (id: string) => Promise<{CurrentTransportState: string}>;
  getPosition: (id: string) => Promise<TvPosition>;
  close: (id: string) => Promise<void>;
  stop: () => Promise<void>;
};

export const TV_STATE = {STOPPED: 'STOPPED', PLAYING: 'PLAYING', PAUSED_PLAYBACK: 'PAUSED_PLAYBACK'} as const;

/** Times as TVs write them, such as 00:04:09. Some answer NOT_IMPLEMENTED. */
export type TvPosition = {AbsTime: string; TrackDuration: string};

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
