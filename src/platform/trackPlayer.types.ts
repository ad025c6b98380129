/** A story with what a locked screen shows of it. */
export type ListenTrack = {
  id: string;
  /** A path on this phone or an address. */
  url: string;
  title: string;
  album: string;
  artist: string;
  /** The address of a picture. */
  artwork: string;
};

/** What the player tells whoever put a track into it. */
export type TrackReports = {
  /** Also when the phone or another app has changed it. */
  onPlaying: (isPlaying: boolean) => void;
  onEnded: () => void;
  onFailed: (reason: string) => void;
  /** A key outside the app was pressed. That alone changes nothing here. */
  onKey: (key: TrackKey) => void;
};

export type TrackKey = 'play' | 'pause' | 'previous' | 'next';

/** Plays one track at a time. */
export type TrackPlayer = {
  /** Puts a track, from its start, in the place of the one before. It is silent until `play`. */
  load: (track: ListenTrack, reports: TrackReports) => void;
  play: () => void;
  pause: () => void;
  /** Back to the start, also from the end. */
  rewind: () => void;
  setRate: (rate: number) => void;
  /** Ends the sound and gives back what it took of the phone. */
  clear: () => void;
};

/** A player that goes on behind a locked screen, which shows its track and its keys. */
export type BackgroundPlayer = TrackPlayer & {
  isAvailable: boolean;
  /** Before the first track of a list. */
  setUp: () => Promise<void>;
};
