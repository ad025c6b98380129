import {EVENT_BOOK_WORD_MARKED} from '@/constants/events';
import {pageWordModel} from '@/models/book/pageWordModel';
import {soundPlayer} from '@/utils/audioPlayer';
import {onEvent} from '@/utils/events';
import {WordSlides} from './WordSlides';

const WORDS = [...Array(12).keys()];
/** Twelve words in two sentences; each word takes a second. */
const timed = (from: number) =>
  WORDS.slice(from, from + 6).map((index, at) => ({index, time: {begin: at, end: at + 1}}));
const SOUNDS = [
  {path: 'one', words: timed(0)},
  {path: 'two', words: timed(6)},
];

// As the open page does.
onEvent(EVENT_BOOK_WORD_MARKED, ({wordIndex, marked}) => pageWordModel.markWords([wordIndex], marked));

let seconds: number;
let heard: string[];
let cutOff: () => void;
const onEnd = jest.fn();
let sounds: {path?: string; words: (typeof SOUNDS)[0]['words']}[];
let slides: WordSlides;

beforeEach(() => {
  jest.useFakeTimers();
  onEnd.mockClear();
  [heard, sounds] = [[], SOUNDS];
  jest.spyOn(soundPlayer, 'play').mockImplementation((path, onLoaded, onOver) => {
    seconds = 0;
    heard.push(path);
    cutOff = () => onOver?.(false);
    onLoaded?.();
  });
  jest.spyOn(soundPlayer, 'setCurrentTime').mockImplementation((to = 0) => {
    seconds = to;
    heard.push(`${heard.pop()} ${to}`);
  });
  jest.spyOn(soundPlayer, 'getCurrentTime').mockImplementation(async () => seconds);
  jest.spyOn(soundPlayer, 'destroy').mockImplementation();
  slides = new WordSlides({soundsOf: () => sounds, onPlay: () => undefined, onEnd});
});
afterEach(() => {
  slides.clear();
  jest.useRealTimers();
});

const slide = (...touched: number[]) => {
  slides.begin();
  touched.forEach(index => slides.touch(index, WORDS));
  slides.end();
};
/** Lets the sound go on. */
async function listen(most: number) {
  for (let step = 0; step < most * 10; step += 1) {
    await jest.advanceTimersByTimeAsync(100);
    seconds += 0.1;
  }
}
const lit = () => [...pageWordModel.state.markedIndex].sort((a, b) => a - b);

test('a fast finger lights the words between, and each is lit until it has been heard', async () => {
  slide(2, 4);
  expect(lit()).toEqual([2, 3, 4]);
  await listen(2);
  expect([lit(), onEnd.mock.calls.length]).toEqual([[3, 4], 0]);
  await listen(3);
  expect([heard, lit(), onEnd.mock.calls]).toEqual([['one 2'], [], [[true]]]);
});

test.each([
  ['of two sentences are read out one after the other', () => slide(5, 6), ['one 5', 'two 0']],
  [
    'of several slides are joined if they are neighbours, and read in their order',
    () => {
      slide(7);
      jest.advanceTimersByTime(300);
      slide(10, 11);
      slide(3);
      slide(2);
    },
    ['two 1', 'one 2', 'two 4'],
  ],
])('words %s', async (_, act, expected) => {
  act();
  await listen(9);
  expect([heard, lit(), onEnd.mock.calls.length]).toEqual([expected, [], 1]);
});

test('a sentence without its sound counts as heard, and the next slide plays', async () => {
  sounds = [{words: SOUNDS[0]!.words}, SOUNDS[1]!];
  slide(1);
  await listen(1);
  expect([lit(), onEnd.mock.calls]).toEqual([[], [[true]]]);
  slide(6);
  await listen(2);
  expect(heard).toEqual(['two 0']);
});

test('another sound stops the words that are read out, and also those that wait', async () => {
  slide(1);
  await listen(0.5);
  slide(8);
  cutOff();
  await listen(2);
  expect([heard, lit()]).toEqual([['one 1'], []]);
  slides.begin();
  slides.end();
  expect(onEnd.mock.calls).toEqual([[false]]);
});
