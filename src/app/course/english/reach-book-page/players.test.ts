import {EVENT_REACH_SENTENCE_HIGHLIGHT} from '@/constants/events';
import {MaterialTypeId} from '@/constants/materials';
import {soundPlayer} from '@/utils/audioPlayer';
import {onEvent} from '@/utils/events';
import {PageReader} from './PageReader';
import {isPaused, SongPlayback} from './SongPlayback';

/** What the shared player was asked to play, and how far it is. */
const heard: string[] = [];
let seconds = 0;
let loaded = () => {};
let ended: (isFinished: boolean, isLoadFailed?: boolean) => void = () => {};
jest.spyOn(soundPlayer, 'play').mockImplementation((path, onLoaded, onEnd) => {
  heard.push(path);
  seconds = 0;
  loaded = onLoaded!;
  ended = onEnd!;
});
jest.spyOn(soundPlayer, 'setCurrentTime').mockImplementation(next => void (seconds = next!));
jest.spyOn(soundPlayer, 'getCurrentTime').mockImplementation(async () => seconds);
const length = jest.spyOn(soundPlayer, 'getFileDuration');
const destroy = jest.spyOn(soundPlayer, 'destroy').mockImplementation(() => ended(false));

const lit: unknown[] = [];
onEvent(EVENT_REACH_SENTENCE_HIGHLIGHT, part => lit.push(typeof part === 'number' ? part : String(part.base)));

beforeEach(() => {
  jest.useFakeTimers();
  heard.length = lit.length = 0;
  length.mockResolvedValue(3);
});
afterEach(() => jest.useRealTimers());

const playTo = async (next: number) => {
  seconds = next;
  await jest.advanceTimersByTimeAsync(250);
};

describe('a page', () => {
  const sounds = [
    {
      soundUri: 'a',
      timeBase: [
        [0, 1.2],
        [1.2, 3],
      ],
    },
    {soundUri: 'b', timeBase: []},
  ];
  const open = (typeId = MaterialTypeId.ErrorChecking) => {
    const reader = new PageReader(sounds, typeId, uri => uri);
    reader.readAll();
    return reader;
  };
  const tapped = {soundUri: 'a', audioDuration: [1.2, 2]};

  test('is read part by part; taps are ignored until its end, and after that play one text', async () => {
    const reader = open();
    loaded();
    await playTo(1);
    reader.readText(tapped);
    await playTo(1.3);
    expect(lit).toEqual(['0,1.2', '1.2,3']);
    const endOfFirst = ended;
    await playTo(2.95);
    endOfFirst(true);
    expect(heard).toEqual(['a', 'b']);
    loaded();
    ended(true);
    expect([heard, lit.at(-1)]).toEqual([['a', 'b'], '']);

    reader.readText(tapped);
    loaded();
    expect(seconds).toBe(1.2);
    await playTo(1.5);
    expect(lit.at(-1)).toBe('1.2,2');
    destroy.mockClear();
    await playTo(2.01);
    expect([heard, lit.at(-1), destroy.mock.calls.length]).toEqual([['a', 'b', 'a'], '', 1]);
  });

  test('goes on after a sound that the service lacks', () => {
    const lost = {soundUri: 'lost', timeBase: []};
    const pathOf = (uri: string) => (uri === 'lost' ? undefined : uri);
    new PageReader([lost, ...sounds, lost], MaterialTypeId.ErrorChecking, pathOf).readAll();
    ended(true);
    ended(true);
    expect(heard).toEqual(['a', 'b']);
  });

  test('goes on once after a very short sound, whose end may never be reported', async () => {
    length.mockResolvedValue(0.3);
    open();
    loaded();
    await jest.advanceTimersByTimeAsync(490);
    expect(heard).toEqual(['a']);
    await jest.advanceTimersByTimeAsync(600);
    expect(heard).toEqual(['a', 'b']);
  });

  test('answers taps also after a sound that could not be loaded; picture books play whole sounds', async () => {
    const reader = open(MaterialTypeId.PictureBook);
    ended(false, true);
    reader.readText({soundUri: 'unknown', audioDuration: []});
    reader.readText(tapped);
    loaded();
    await playTo(2.5);
    ended(true);
    expect([heard, seconds]).toEqual([['a', 'a'], 2.5]);
  });
});

describe('a song', () => {
  const lines = [
    {id: 7, beginAt: 1, endAt: 2},
    {id: 8, beginAt: 2.5, endAt: 4},
  ];
  const listeners = {onStart: jest.fn(), onEnd: jest.fn()};
  const open = async () => {
    length.mockResolvedValue(9.7);
    const song = new SongPlayback('song', lines, listeners);
    song.begin(true);
    loaded();
    await playTo(0.5);
    return song;
  };

  test('highlights each line while it is sung, and can begin again after its end', async () => {
    const song = await open();
    for (const now of [1.5, 2.2, 3, 5]) await playTo(now);
    expect(lit).toEqual([7, 8, 0]);
    ended(true);
    expect(song.store.getState()).toMatchObject({isPlaying: false, seconds: 10});
    song.toggle();
    expect(song.store.getState()).toMatchObject({isPlaying: true, seconds: 0});
    expect(heard).toHaveLength(2);
  });

  test('can be paused and goes on', async () => {
    const [pause, resume] = (['pause', 'resume'] as const).map(name => jest.spyOn(soundPlayer, name).mockReturnValue());
    const song = await open();
    song.toggle();
    expect([isPaused(song.store.getState()), pause!.mock.calls.length]).toEqual([true, 1]);
    song.toggle();
    expect([isPaused(song.store.getState()), resume!.mock.calls.length, heard.length]).toEqual([false, 1, 1]);
  });

  test('stops when the app is left, and goes on there after the return', async () => {
    const song = await open();
    await playTo(4);
    destroy.mockClear();
    song.release();
    expect(destroy).toHaveBeenCalledTimes(1);
    expect(isPaused(song.store.getState())).toBe(true);
    song.toggle();
    loaded();
    expect([heard.length, seconds]).toEqual([2, 4]);
  });

  test('goes on where the handle is dropped; a press without a drag changes nothing', async () => {
    const song = await open();
    await playTo(4);
    song.drop();
    expect(seconds).toBe(4);
    song.drag(-0.1);
    await playTo(4.2);
    song.drop();
    expect(seconds).toBeCloseTo(3.03);
    song.drag(2);
    expect(isPaused(song.store.getState())).toBe(true);
    song.drag(-0.5);
    expect(isPaused(song.store.getState())).toBe(false);
    song.drag(1);
    song.drop();
    expect(song.store.getState()).toMatchObject({isPlaying: false, seconds: 10, isDragging: false});
  });
});
