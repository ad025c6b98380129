import {LessonStatus} from '@/constants/lessons';
import type {LessonProgressRecord} from './lessonRecords';

type Progress = Partial<LessonProgressRecord>;

const FULL = 100;
const isFull = (percent = 0) => percent >= FULL;

/** The exercises before the class are done. A lesson that closes a unit has the unit's review in their place. */
export const isPrepared = ({preTestProgress, reviewTestProgress}: Progress = {}) =>
  isFull(preTestProgress) || isFull(reviewTestProgress);

/** The exercises after the class are done, or the test of the unit. */
export const isPractised = ({testProgress}: Progress = {}) => isFull(testProgress);

/** The pages of a lesson lead to the scores, which may still be missing. Starters pass with less. */
export const hasScores = ({testProgress = 0, testSummary}: Progress = {}, passMark = FULL) =>
  testProgress >= passMark && Boolean(testSummary);

/** The review of a unit of school math has no class: it is over once its test is done. */
export const statusOfMathReview = (progress: Progress) =>
  (progress.status ?? LessonStatus.None) === LessonStatus.None && isPractised(progress)
    ? LessonStatus.Done
    : progress.status;
