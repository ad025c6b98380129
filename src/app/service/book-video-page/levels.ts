import {CourseId, CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {isOwnedCourse} from '@/models/animation/bookVideoModel';
import type {TextbookRecord} from '@/models/animation/animationRecords';
import type {CourseRecord} from '@/models/course/courseRecords';

/** The catalogue by subject. */
export type Courses = Readonly<Record<number, readonly CourseRecord[] | undefined>>;

const isStarter = ({id}: CourseRecord) => id === CourseId.StarterVideos || id === CourseId.StarterSongs;

/** A level whose rows are videos. In others a lesson is a recorded class. */
export const hasVideos = (course: CourseRecord) => isStarter(course) || course.seriesId === CourseSeriesId.Thinking;

export const findLevel = (courses: Courses, courseId: number) =>
  [courses[APP_IDS.ENGLISH], courses[APP_IDS.MATH]].flatMap(list => list ?? []).find(({id}) => id === courseId);

/** Its name in the app. Levels of other series have none. */
export function levelTitle(course?: CourseRecord) {
  const {startVideo, startSong, phonics, general, thinking} = chain.service;
  if (!course) return '';
  const {id, seriesId, level} = course;
  if (id === CourseId.StarterVideos) return startVideo;
  if (id === CourseId.StarterSongs) return startSong;
  if (seriesId === CourseSeriesId.Phonics) return phonics({level});
  if (seriesId === CourseSeriesId.Base) return general({level});
  return seriesId === CourseSeriesId.Thinking ? thinking({level}) : '';
}

/** The levels that the child can choose from. */
export function ownedLevels(courses: Courses, textbooks: readonly TextbookRecord[]) {
  const english = courses[APP_IDS.ENGLISH] ?? [];
  const math = courses[APP_IDS.MATH] ?? [];
  const levelsOf = (list: readonly CourseRecord[], series: CourseSeriesId, from: number, to: number) =>
    list.filter(course => course.seriesId === series && course.level >= from && course.level <= to);
  return [
    ...english.filter(isStarter),
    ...levelsOf(english, CourseSeriesId.Phonics, 1, 2),
    ...levelsOf(english, CourseSeriesId.Base, 1, 4),
    ...levelsOf(math, CourseSeriesId.Thinking, -Infinity, 5),
  ].filter(({id}) => isOwnedCourse(textbooks, id));
}
