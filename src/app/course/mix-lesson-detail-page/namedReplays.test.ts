import {namedReplays} from './namedReplays';

test.each([
  [
    [2, 1],
    ['1 智学课（上）', '2 智学课（下）'],
  ],
  [
    [0, 1, 2, 3],
    ['0 智学课', '1 智学课', '2 智学课', '3 智学课'],
  ],
])('replays %j stand in their order, and two or three of them are named as parts', (places, names) => {
  const replays = Object.freeze(places.map(videoIndex => ({videoIndex})));
  expect(namedReplays(replays).map(({replay, name}) => `${replay.videoIndex} ${name}`)).toEqual(names);
});
