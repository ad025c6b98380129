import {isAppOpen} from '@/app/components/kit/hooks/useAppState';
import {SoundEnd} from '@/app/components/sound-end/SoundEnd';
import type {TrackPlayer, TrackReports} from '@/platform/trackPlayer.types';
import {soundPlayer} from '@/utils/audioPlayer';

/** A child who skips through the stories hears only the one it stays with. */
const START_MS = 1000;

/** Stories on the player that all pages share, for families that want no sound in the background. */
class SoundTracks implements TrackPlayer {
  private path = '';
  private reports?: TrackReports;
  private rate = 1;
  private isNew = false;
  private isPaused = false;
  private waiting?: ReturnType<typeof setTimeout>;
  /** There while a sound is in the player. */
  private end?: SoundEnd;

  load = ({url}: {url: string}, reports: TrackReports) => {
    this.clear();
    this.path = url;
    this.reports = reports;
    this.isNew = true;
  };

  play = () => {
    this.isPaused = false;
    clearTimeout(this.waiting);
    if (this.end) {
      soundPlayer.resume();
      this.tellPlaying(this.end);
    } else if (this.isNew && isAppOpen()) this.waiting = setTimeout(this.start, START_MS);
    else this.start();
    this.isNew = false;
  };

  pause = () => {
    this.isPaused = true;
    clearTimeout(this.waiting);
    if (this.end) {
      soundPlayer.pause();
      this.end.pause();
    }
    this.reports?.onPlaying(false);
  };

  rewind = () => this.clear();

  setRate = (rate: number) => {
    this.rate = rate;
    if (!this.end) return;
    soundPlayer.setRate(rate);
    if (!this.isPaused) this.end.follow(rate);
  };

  clear = () => {
    clearTimeout(this.waiting);
    const {end} = this;
    this.end = undefined;
    if (!end) return;
    end.pause();
    soundPlayer.destroy();
  };

  private tellPlaying(end: SoundEnd) {
    end.follow(this.rate);
    this.reports?.onPlaying(true);
  }

  private start = () => {
    const end = new SoundEnd(this.path, () => {
      if (this.end !== end) return;
      this.clear();
      this.reports?.onEnded();
    });
    this.end = end;
    soundPlayer.play(
      this.path,
      () => {
        soundPlayer.setRate(this.rate);
        if (!this.isPaused) this.tellPlaying(end);
      },
      (isFinished, isLoadFailed) => {
        if (isFinished) return end.reach();
        if (this.end !== end) return;
        // Another page has taken the player, or the file can't be heard.
        this.end = undefined;
        end.pause();
        if (isLoadFailed) this.reports?.onFailed('The file cannot be played');
        else this.reports?.onPlaying(false);
      },
    );
  };
}

export const soundTracks = new SoundTracks();
