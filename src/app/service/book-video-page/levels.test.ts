import {CourseId, CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import type {CourseRecord} from '@/models/course/courseRecords';
import {findLevel, levelTitle, ownedLevels} from './levels';

const {Base, Phonics, Thinking, Puzzle, AI} = CourseSeriesId;
const level = (id: number, seriesId: CourseSeriesId, of: number) => ({id, seriesId, level: of}) as CourseRecord;
const courses = {
  [APP_IDS.ENGLISH]: [
    level(1, Base, 1),
    level(4, Base, 4),
    level(5, Base, 5),
    level(42, Base, -1),
    level(14, Phonics, 1),
    level(15, Phonics, 2),
    level(16, Phonics, 3),
    level(CourseId.StarterSongs, AI, 1),
    level(CourseId.StarterVideos, AI, 1),
  ],
  [APP_IDS.MATH]: [level(200, Thinking, 5), level(210, Thinking, 6), level(274, Puzzle, 1)],
};

test('a child chooses among its levels that are taught as videos', () => {
  const all = Object.values(courses).flat();
  const textbooks = all.map(({id}) => ({courseId: id, status: Number(id === CourseId.StarterVideos)}));
  const titles = ownedLevels(courses, textbooks).map(levelTitle);
  expect(titles).toEqual(['英语启蒙儿歌', '英语拼读 L1', '英语拼读 L2', '英语基础 L1', '英语基础 L4', '思维启蒙 L5']);
  expect(levelTitle(findLevel(courses, CourseId.StarterVideos))).toBe('英语启蒙视频');
  expect([levelTitle(findLevel(courses, 274)), levelTitle(findLevel({}, 4))]).toEqual(['', '']);
});
