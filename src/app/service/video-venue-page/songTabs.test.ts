import {AnimationType} from '@/constants/animation';
import {countOpenSongs, type SongTab} from './songTabs';

const songs = Array.from({length: 6}, (_, index) => ({id: index + 1, name: '', courseId: 274}));

test.each<[string, SongTab, object, number]>([
  ['English songs are for everybody', AnimationType.EnglishSong, {id: 1}, 6],
  ['the level that the child learns', 'Level1', {id: 274, active: true}, 6],
  ['a level that it has learned something of', 'Level1', {id: 274, enabled: true, finishedLessons: 1}, 6],
  ['a level that it may only book', 'Level1', {id: 274, enabled: true, finishedLessons: 0}, 4],
  ['another level', 'Level1', {id: 290, active: true}, 4],
])('%s', (_, tab, course, count) => {
  expect(countOpenSongs(tab, songs, [{id: 0, ...course}])).toBe(count);
});
