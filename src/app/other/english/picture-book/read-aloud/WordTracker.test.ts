import {distanceOf, WordTracker} from './WordTracker';

const PHONEMES = {
  big: ['B', 'IH', 'G'],
  red: ['R', 'EH', 'D'],
  balloon: ['B', 'AH', 'L', 'UW', 'N'],
  go: ['G', 'OW'],
};
/** The numbers that the speech model gives to these sounds. */
const [B, D, AH, EH, G, IH, L, N, OW, R, S, UW] = [7, 9, 3, 11, 15, 17, 21, 23, 25, 28, 29, 34] as const;
const BIG = [B, IH, G];
const RED = [R, EH, D];
const BALLOON = [B, AH, L, UW, N];

/** What the listeners hear: the places of the words that were read, the word to read next as ">3", and the end. */
function track(text: string, act: (tracker: WordTracker) => void) {
  const told: (number | string)[] = [];
  const tracker = new WordTracker(text.split(' '), PHONEMES, {
    onRead: place => told.push(place),
    onExpected: place => told.push(`>${place}`),
    onFinished: () => told.push('end'),
  });
  act(tracker);
  return told;
}
const say =
  (...pieces: number[][]) =>
  (tracker: WordTracker) =>
    pieces.forEach(ids => tracker.addSounds(ids));

test.each<[string, string, (tracker: WordTracker) => void, (number | string)[]]>([
  ['every word is read in turn', 'big red balloon', say(BIG, RED, BALLOON), [0, '>1', 1, '>2', 2, '>3', 'end']],
  ['a third of a word is not enough', 'big red', say([B, S, S]), []],
  ['a word without its last sound is enough', 'big red', say([B, IH]), [0, '>1']],
  ['the third word must be nearly perfect', 'big red balloon', say([S, AH, L, UW, N]), []],
  ['a child may go back to a word that it has passed over', 'big red balloon', say(RED, BIG), [1, '>2', 0]],
  ['silence changes nothing', 'big red', say([0, 0], BIG, [0], [G, ...RED]), [0, '>1', 1, '>2', 'end']],
  ['numbers before a word are read with it', '1 2 3 4 go', say([G, OW]), [0, 1, 2, 3, 4, '>5', 'end']],
  ['a number that was passed over with a word stays unread', 'big 6 red go', say(RED), [2, '>3']],
  ['a page that ends in a number doesn’t end with the word before it', 'big 6', say(BIG), [0, '>1']],
  [
    'a page that ends in a number ends with the next silence, once',
    'big 6',
    tracker => {
      tracker.onSilence();
      tracker.addSounds(BIG);
      tracker.onSilence();
      tracker.onSilence();
    },
    [0, '>1', 1, 'end'],
  ],
  ['a page of numbers only doesn’t end by itself', '1 2', tracker => tracker.onSilence(), []],
])('%s', (_, text, act, told) => expect(track(text, act)).toEqual(told));

test.each([
  ['a heard T stands for D', ['T'], ['D'], 0],
  ['a heard D doesn’t stand for T', ['D'], ['T'], 1],
  ['nothing heard', [], ['G', 'OW'], 2],
  ['one too many', ['G', 'S', 'OW'], ['G', 'OW'], 1],
])('%s', (_, heard, expected, distance) => expect(distanceOf(heard, expected)).toBe(distance));

test('the sound that two pieces share counts once', () => {
  expect(track('big go', say(BIG, [G, S]))).toEqual([0, '>1']);
  expect(track('big go', say(BIG, [0, G, S]))).toEqual([0, '>1', 1, '>2', 'end']);
});
