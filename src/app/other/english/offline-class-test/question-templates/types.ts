import type {FilesList} from '@/models/file/fileLists';
import type {AnswerRecord, TestQuestion} from '@/models/test/testRecords';

/** How a question went. `correct` counts as three stars; `id` is the chosen option, `score` that of a spoken answer. */
export type QuestionResult = Pick<AnswerRecord, 'testId' | 'starCount' | 'correct' | 'score' | 'id'>;

/**
 * What every template gets from the page that asks its question. A question does nothing until it is the current one,
 * and reports its result once. The page itself shows the way out, also above a video. A template is a folder beside this
 * file, and `index.ts` names it.
 */
export type QuestionPageProps = {
  question: TestQuestion;
  /** Its place, from 0. */
  questionIndex: number;
  courseId: number;
  lessonId: number;
  /** The downloaded files; `getLocalFilePath` and `getLocalImagePath` look them up. */
  filesList: FilesList;
  isCurrentQuestion: boolean;
  /** The page is covered, or the child is asked whether to go on: sounds, timers and recordings wait. */
  isPause: boolean;
  /** Reports a result that stars are shown for before the next question. */
  onQuestionFinish: (result: QuestionResult) => void;
  /** Reports a result and goes on at once. */
  goNextQuestion: (result: QuestionResult) => void;
  /**
   * Only for videos, which have no result: `true` at half of the video, nothing at its end. The page decides what is
   * saved when several videos follow each other.
   */
  onSaveTest: (silent?: boolean) => void;
  /** Only for videos: the family doesn't want to go on with it, perhaps because it can't be played. */
  onGiveUp: (hasFailed: boolean) => void;
};
