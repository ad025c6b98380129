import {
  EVENT_BOOK_TRACK_PLAYER_PLAY_NEXT,
  EVENT_BOOK_TRACK_PLAYER_PLAY_REMOTE,
  EVENT_BOOK_TRACK_PLAYER_PLAY_STATE,
  EVENT_BOOK_TRACK_PLAYER_TRACK_CHANGED,
} from '@/constants/events';
import type {ListenTrack, TrackKey, TrackPlayer, TrackReports} from '@/platform/trackPlayer.types';
import {emitEvent} from './events';
import {log} from './log';

/**
 * Plays tracks one after the other, or one again and again, and tells by the `EVENT_BOOK_TRACK_PLAYER_…` events how that
 * goes. A key on the lock screen is only told as well: the page that shows the list decides.
 */
export class TrackQueue {
  private tracks: readonly ListenTrack[] = [];
  private index = 0;
  /** Whether the child goes through the list backwards. */
  private isGoingBack = false;
  private rate = 1;
  private isRepeating = false;
  /** The track must begin anew to be heard. */
  private rest?: 'ended' | 'failed';

  /** Where a track lies that could not be played. */
  private search?: Promise<string | undefined>;

  constructor(
    private readonly player: TrackPlayer,
    /** Answers its path on this phone, or nothing when there is no such file. Fails when the line is down. */
    private readonly fetchFile: (track: ListenTrack) => Promise<string | undefined>,
  ) {}

  /** Begins with the track at `index`, unless the one that is in the player stays in the list: then that one goes on. */
  setTracks(tracks: readonly ListenTrack[], index: number) {
    const current = this.tracks[this.index]?.id;
    this.tracks = tracks;
    const kept = tracks.findIndex(({id}) => id === current);
    if (kept >= 0) this.index = kept;
    else this.skip(index);
  }

  /** Plays the track at `index` from its start. */
  skip(index: number) {
    const track = this.tracks[index];
    if (!track) return;
    this.isGoingBack = index < this.index;
    this.index = index;
    this.load(track);
    emitEvent(EVENT_BOOK_TRACK_PLAYER_TRACK_CHANGED, index);
    this.player.play();
  }

  play() {
    const track = this.tracks[this.index];
    if (this.rest === 'failed' && track) this.load(track);
    else if (this.rest) this.player.rewind();
    this.rest = this.search = undefined;
    this.player.play();
  }

  pause() {
    this.search = undefined;
    this.player.pause();
  }

  setRate(rate: number) {
    this.rate = rate;
    this.player.setRate(rate);
  }

  setRepeating(isRepeating: boolean) {
    this.isRepeating = isRepeating;
  }

  close() {
    this.search = undefined;
    this.tracks = [];
    this.player.clear();
  }

  private load(track: ListenTrack) {
    this.rest = this.search = undefined;
    this.player.load(track, this.reports);
    this.player.setRate(this.rate);
  }

  /** One story without its file doesn't end the list. Without a line it waits where it is. */
  private async goPast(failed: ListenTrack) {
    const search = this.fetchFile(failed);
    this.search = search;
    let url;
    try {
      url = await search;
    } catch {
      return;
    }
    if (this.search !== search) return;
    if (!url || url === failed.url) return this.skip(this.index + (this.isGoingBack && this.index > 0 ? -1 : 1));
    this.tracks = this.tracks.map(track => (track.id === failed.id ? {...track, url} : track));
    this.skip(this.index);
  }

  private readonly reports: TrackReports = {
    onPlaying: isPlaying => emitEvent(EVENT_BOOK_TRACK_PLAYER_PLAY_STATE, isPlaying ? 'playing' : 'paused'),
    onEnded: () => {
      this.rest = 'ended';
      if (this.isRepeating) this.play();
      else if (this.index < this.tracks.length - 1) this.skip(this.index + 1);
      else emitEvent(EVENT_BOOK_TRACK_PLAYER_PLAY_STATE, 'ended');
    },
    onFailed: reason => {
      const track = this.tracks[this.index];
      log('track not played', track?.url, reason);
      this.rest = 'failed';
      emitEvent(EVENT_BOOK_TRACK_PLAYER_PLAY_STATE, 'paused');
      if (track) void this.goPast(track);
    },
    onKey: (key: TrackKey) => {
      if (key === 'play' || key === 'pause') emitEvent(EVENT_BOOK_TRACK_PLAYER_PLAY_REMOTE, key === 'play');
      else emitEvent(EVENT_BOOK_TRACK_PLAYER_PLAY_NEXT, key === 'next' ? 1 : -1);
    },
  };
}
