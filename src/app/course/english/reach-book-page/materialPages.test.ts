import {PluginId} from '@/constants/materials';
import type {PageElement} from '@/models/lesson/materialRecords';
import {songOf, soundsOf} from './pageSounds';
import {hasPictures, shownElements} from './shownElements';
import {linesOf} from './textLines';
import {reachOf} from './textReach';

const {Image, Text, Sound, Container} = PluginId;
const picture = (id: number, more: Partial<PageElement> = {}): PageElement => ({
  id,
  pluginId: Image,
  logoUri: 'a',
  ...more,
});
const sung = [{id: 1, beginAt: 0, endAt: 2}];

test.each<[string, PageElement[], [string, ...string[]][]]>([
  [
    'pictures play their sounds from back to front, each once, and the texts are not read',
    [
      {pluginId: Image, z: 3, soundUri: 'c'},
      {pluginId: Image, z: 1, soundUri: 'a'},
      {
        pluginId: Container,
        z: 2,
        plugins: [
          {pluginId: Image, soundUri: 'b'},
          {pluginId: Image, soundUri: 'a'},
        ],
      },
      {pluginId: Text, soundUri: 'text'},
    ],
    [['a'], ['b'], ['c']],
  ],
  [
    'texts are read in their order, with each of their parts once',
    [
      {pluginId: Sound, soundUri: 'song'},
      {pluginId: Text, soundUri: 'b', groups: [{audioDuration: [0, 1.2]}, {}, {audioDuration: [0, 1.2]}]},
      {pluginId: Container, plugins: [{pluginId: Text, soundUri: 'a'}]},
      {pluginId: Text, soundUri: 'b', groups: [{audioDuration: [1.2, 3]}]},
    ],
    [['b', '0,1.2', '1.2,3'], ['a']],
  ],
])('%s', (_, page, sounds) =>
  expect(soundsOf(page).map(({soundUri, timeBase}) => [soundUri, ...timeBase.map(String)])).toEqual(sounds),
);

test('of several songs only the last one is played', () => {
  const song = (soundUri: string): PageElement => ({pluginId: Sound, soundUri, durations: sung});
  expect(songOf([song('a'), song('b'), {pluginId: Sound}])).toEqual({soundUri: 'b', timeBase: sung});
  expect(songOf([picture(1, {soundUri: 'a'})])).toBeUndefined();
});

test('children see neither what is for teachers nor the pictures that go with it', () => {
  const page: PageElement[] = [
    picture(1, {z: 5}),
    picture(2, {z: 1}),
    picture(3, {z: 9, background: true}),
    {
      id: 4,
      pluginId: Container,
      z: 7,
      plugins: [picture(5), {pluginId: Text, mark: 'teacher-note', linkIds: [2], words: []}],
    },
    {id: 6, pluginId: Container, mark: 'for teacher', plugins: [picture(7)]},
    {id: 8, pluginId: Text, z: 8},
  ];
  const shown = shownElements(page);
  expect(shown.map(({id}) => id)).toEqual([3, 1, 4]);
  expect(shown[2]!.plugins!.map(({id}) => id)).toEqual([5]);
  expect([
    hasPictures(page),
    hasPictures([page[1]!, page[3]!]),
    hasPictures([page[4]!, page[5]!]),
    hasPictures(),
  ]).toEqual([true, true, false, false]);
});

test('a text is split into lines, and each line into the parts that are read in one go', () => {
  const group = (line: number, text: string, audioDuration?: number[]) => ({line, words: [{text}], audioDuration});
  const lines = linesOf([
    group(1, 'One', [0, 1]),
    group(1, 'and', undefined),
    group(1, 'two', [1, 3]),
    group(2, 'go on', [1, 3]),
    group(2, 'here.', [1, 3]),
    group(4, 'End'),
  ]);
  const texts = lines.map(segments =>
    segments.map(({audioDuration, words}) => `${audioDuration}: ${words.map(({text}) => text).join(' ')}`),
  );
  expect(texts).toEqual([['0,1: One and', '1,3: two'], ['1,3: go on here.'], [], [': End']]);
});

test('a tap near a text counts for it, as far as a finger needs but at most half the way to the next text', () => {
  const text = (y: number, x = 500): PageElement => ({pluginId: Text, x, y, width: 400, height: 100, lineHeight: 100});
  const [upper, middle, lower, aside] = [text(800), text(690), text(400), text(690, 1000)];
  const page = [picture(1, {x: 500, y: 690, width: 2000, height: 1000}), upper, middle, lower, aside];
  expect([upper, middle, lower, aside].map(element => reachOf(element, page, 140))).toEqual([
    {top: 40, bottom: 5},
    {top: 5, bottom: 40},
    {top: 40, bottom: 40},
    {top: 40, bottom: 40},
  ]);
});
