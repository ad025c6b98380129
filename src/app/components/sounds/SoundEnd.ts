import {device} from '@/platform/device';
import {soundPlayer} from '@/utils/audioPlayer';

/** So long after its last tone a sound counts as ended. */
const REST_SECONDS = 0.2;

/**
 * Tells once that a sound of `soundPlayer` has been heard to its end. Some phones report that late or never, so it is
 * also worked out from the length of the file and from how far the player is:
 *
 * const end = new SoundEnd(path, playNext);
 * soundPlayer.play(path, () => end.follow(rate), isFinished => isFinished && end.reach());
 *
 * Call `follow` anew whenever the sound goes on, jumps or changes its speed, and `pause` when it pauses or stops.
 */
export class SoundEnd {
  private timer?: ReturnType<typeof setTimeout>;
  private length?: Promise<number>;
  private run = 0;
  private isTold = false;

  constructor(
    private readonly path: string,
    private readonly onEnd: () => void,
  ) {}

  /** Whether the clock will tell the end. */
  get isTimed() {
    return this.timer !== undefined;
  }

  follow = async (rate: number = 1) => {
    // iPhones report the end in time.
    if (device.isIos || this.isTold) return;
    this.pause();
    const {run} = this;
    this.length ??= soundPlayer.getFileDuration(this.path).catch(() => 0);
    const [length, now] = await Promise.all([this.length, soundPlayer.getCurrentTime()]);
    // 0 stands for a length that nobody knows.
    if (run !== this.run || this.isTold || length <= 0) return;
    this.timer = setTimeout(this.reach, ((length + REST_SECONDS - now) / rate) * 1000);
  };

  pause = () => {
    this.run += 1;
    clearTimeout(this.timer);
    this.timer = undefined;
  };

  reach = () => {
    this.pause();
    if (this.isTold) return;
    this.isTold = true;
    this.onEnd();
  };
}
