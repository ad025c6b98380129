import {AnimationType} from '@/constants/animation';
import {PuzzleCourseId} from '@/constants/courses';
import {countOpenSongs, type SongTab} from './songTabs';

const {BaseLevel1, BaseLevel2} = PuzzleCourseId;
const songs = Array.from({length: 6}, (_, index) => ({id: index + 1, name: '', courseId: BaseLevel1}));

test.each<[string, SongTab, object, number]>([
  ['English', AnimationType.EnglishSong, {id: 1}, 6],
  ['the math level that the child learns', 'Level1', {id: BaseLevel1, active: true}, 6],
  ['a math level of which it has finished a lesson', 'Level1', {id: BaseLevel1, enabled: true, finishedLessons: 1}, 6],
  ['a math level that it may only book', 'Level1', {id: BaseLevel1, enabled: true, finishedLessons: 0}, 4],
  ['another math level', 'Level1', {id: BaseLevel2, active: true}, 4],
])('how many of 6 songs a child may watch: %s', (_, tab, course, count) => {
  expect(countOpenSongs(tab, songs, [{id: 0, ...course}])).toBe(count);
});
