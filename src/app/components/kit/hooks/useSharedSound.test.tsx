import {act, renderHook} from '@testing-library/react';
import {EVENT_EXIT_CLASSROOM, EVENT_START_CLASSROOM} from '@/constants/events';
import {sounds} from '@/platform/sound';
import type {Sound} from '@/platform/sound.types';
import {emitEvent} from '@/utils/events';
import {useSharedSound} from './useSharedSound';

/** The paths of the sounds that can be heard now. */
let heard: string[];
let finish: () => void;

beforeEach(() => {
  heard = [];
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(sounds, 'load').mockImplementation((path, {onLoaded, onStopped}) => {
    const silence = () => void (heard = heard.filter(other => other !== path));
    finish = () => {
      silence();
      onStopped(true);
    };
    queueMicrotask(onLoaded);
    return {
      play: () => heard.push(path),
      stop: silence,
      release: silence,
      setVolume: () => undefined,
    } as unknown as Sound;
  });
});

/** A sound that is downloaded first, and arrives when the test says so. */
function download(path: string) {
  let arrive!: () => void;
  const source = new Promise<string>(resolve => (arrive = () => resolve(path)));
  return {source, arrive: () => act(async () => arrive())};
}

function button() {
  const ends: unknown[] = [];
  const {result, unmount} = renderHook(() => useSharedSound(isFinished => ends.push(isFinished)));
  const press = (source: string | Promise<string>) => act(async () => result.current.play(source));
  return {press, ends, leave: unmount, isPlaying: () => result.current.isPlaying};
}

test('a word is heard to its end, and can then be heard again', async () => {
  const word = button();
  await word.press('apple');
  await word.press('apple');
  expect([heard, word.isPlaying()]).toEqual([['apple'], true]);
  act(() => finish());
  expect([heard, word.ends, word.isPlaying()]).toEqual([[], [true], false]);
  await word.press('apple');
  expect(heard).toEqual(['apple']);
});

test('of two words, only the one that the child pressed last is heard, even if the other arrives later', async () => {
  const [apple, pear] = [button(), button()];
  const late = download('apple');
  await apple.press(late.source);
  await pear.press('pear');
  await late.arrive();
  expect([heard, apple.ends, apple.isPlaying()]).toEqual([['pear'], [false], false]);
});

test.each([
  ['falls silent when its page closes', (word: ReturnType<typeof button>) => word.leave(), []],
  ['falls silent when a class begins', () => emitEvent(EVENT_START_CLASSROOM), []],
  [
    'falls silent when a class begins, and the next one is heard after it',
    () => {
      emitEvent(EVENT_START_CLASSROOM);
      emitEvent(EVENT_EXIT_CLASSROOM);
    },
    ['pear'],
  ],
])('a word %s', async (_, interrupt, then) => {
  const word = button();
  await word.press('apple');
  act(() => interrupt(word));
  expect(heard).toEqual([]);
  await word.press('pear');
  expect(heard).toEqual(then);
});

test('a word that can’t be downloaded doesn’t keep its button busy', async () => {
  const word = button();
  await word.press(Promise.reject(new Error('offline')));
  expect([word.isPlaying(), word.ends]).toEqual([false, [false]]);
});
