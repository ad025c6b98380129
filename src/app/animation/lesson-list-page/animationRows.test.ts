import {AnimationType} from '@/constants/animation';
import {CourseSeriesId} from '@/constants/courses';
import type {CourseRecord} from '@/models/course/courseRecords';
import type {LessonRecord} from '@/models/lesson/lessonRecords';
import {animationRows} from './animationRows';

const lesson = (id: number, more: Partial<LessonRecord> = {}): LessonRecord => ({
  id,
  name: `${id}`,
  published: true,
  bonusScene: [`/${id}.mp4`],
  ...more,
});
const course = (...units: LessonRecord[][]): CourseRecord => ({
  id: 1,
  name: '',
  seriesId: CourseSeriesId.Base,
  level: 1,
  chapters: units.map((lessons, id) => ({id, name: '', lessons})),
});

test('picture books come in units of 30, and their numbers count those that are shown', () => {
  const all = Array.from({length: 65}, (_, index) => lesson(index + 1, {trial: index < 2, published: index !== 40}));
  const {rows, unitCount} = animationRows(course(all.slice(0, 10), all.slice(10)), AnimationType.Book);
  expect(unitCount).toBe(3);
  expect([0, 1, 2].map(unit => rows.filter(row => row.unit === unit).length)).toEqual([28, 29, 5]);
  expect(rows.find(({unit}) => unit === 1)?.name).toBe('29. Lesson 31');
});

test.each([
  ['recorded classes', AnimationType.Classroom, ['Lesson 1', 'Lesson 3'], [0, 1]],
  ['one video a lesson', AnimationType.Video, ['1. Lesson 1', '2. Lesson 3'], [0, 1]],
  ['several videos a lesson', AnimationType.ThinkingVideo, ['Big', 'Small'], [1, 1]],
  ['a free list of songs', AnimationType.EnglishSong, [], []],
])('the rows of %s', (_, type, names, units) => {
  const films = ['Big', 'Small'].map((name, index) => ({name, uri: `/${name}.mp4`, index}));
  const {rows} = animationRows(
    course([lesson(1), lesson(2, {published: false})], [lesson(3, {lessonVideo: films})]),
    type,
  );
  expect([rows.map(({name}) => name), rows.map(({unit}) => unit)]).toEqual([names, units]);
});

test('all lessons can be prepared but the review of a unit', () => {
  const {rows} = animationRows(course([lesson(1), lesson(2, {review: true})]), AnimationType.Classroom);
  expect(rows.map(({isReview}) => isReview)).toEqual([false, true]);
});
