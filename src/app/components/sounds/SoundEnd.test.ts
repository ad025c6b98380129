import {soundPlayer} from '@/utils/audioPlayer';
import {SoundEnd} from './SoundEnd';

let position = 0;
jest.spyOn(soundPlayer, 'getCurrentTime').mockImplementation(async () => position);
const length = jest.spyOn(soundPlayer, 'getFileDuration');

/** Lets a sound of 60 s play on for some seconds at a speed. */
const play = async (seconds: number, rate: number = 1) => {
  await jest.advanceTimersByTimeAsync(seconds * 1000);
  position += seconds * rate;
};

let ends = 0;
let end: SoundEnd;
beforeEach(() => {
  jest.useFakeTimers();
  length.mockResolvedValue(60);
  position = ends = 0;
  end = new SoundEnd('story.mp3', () => (ends += 1));
});
afterEach(() => jest.useRealTimers());

test('after a pause and a change of speed, the end comes when the whole sound has been heard', async () => {
  end.follow();
  await play(30);
  end.follow(1.5);
  await play(10, 1.5);
  end.pause();
  await play(100, 0);
  end.follow(1.5);
  await play(10, 1.5);
  expect(ends).toBe(0);
  await play(0.2);
  expect(ends).toBe(1);
});

test('the end is reported once, although both the timer and the player notice it', async () => {
  end.follow();
  await play(60);
  end.reach();
  end.follow();
  await play(100);
  expect(ends).toBe(1);
});

test('a sound of unknown length ends when the player says so', async () => {
  length.mockRejectedValue(new Error('unreadable'));
  end.follow();
  await play(100);
  expect([ends, end.isTimed]).toEqual([0, false]);
});
