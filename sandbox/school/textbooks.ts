import {CHILD_IDS} from '../seed.ts';
import {lessonsOf} from './catalogue.ts';
import type {Progress} from './progress.ts';

type Textbook = {
  courseId: number;
  hasEnded?: boolean;
  /** How many videos the child has watched to the end. It stopped in the middle of the next one. */
  watched?: number;
};

/** The courses that each child may watch as videos. */
const TEXTBOOKS: Record<number, Textbook[] | undefined> = {
  [CHILD_IDS.mandy]: [
    {courseId: 169, watched: 2},
    {courseId: 352},
    {courseId: 14},
    {courseId: 15},
    {courseId: 16, hasEnded: true},
    {courseId: 1},
    {courseId: 2},
    {courseId: 197, watched: 7},
    {courseId: 199},
    {courseId: 302},
  ],
  [CHILD_IDS.maya]: [{courseId: 2}, {courseId: 169}],
  [CHILD_IDS.felix]: [{courseId: 169}],
};

const OPEN = 0;
const ENDED = 1;

export const textbooksOf = (childId: number) =>
  (TEXTBOOKS[childId] ?? []).map(({courseId, hasEnded}) => ({courseId, status: hasEnded ? ENDED : OPEN}));

/** What the child has watched before it first signs in. */
export function beginWatching(progress: Progress, childId: number) {
  for (const {courseId, watched = 0} of TEXTBOOKS[childId] ?? []) {
    const videos = lessonsOf(courseId).flatMap(({id, lessonVideo}) =>
      (lessonVideo ?? [{index: 0}]).map(({index}) => ({lessonId: id, idx: String(index)})),
    );
    videos.slice(0, watched).forEach(({lessonId, idx}) => {
      progress.watch(childId, lessonId, {idx, videoTime: 22, watchTime: 22});
    });
    const begun = watched > 0 && videos[watched];
    if (begun) progress.watch(childId, begun.lessonId, {idx: begun.idx, videoTime: 26, watchTime: 9});
  }
}
