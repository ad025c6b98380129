import type {PageDirection} from '@/constants/tests';
import type {FilesList} from '@/models/file/fileLists';
import type {AnswerRecord, TestAnswer, TestQuestion} from '@/models/test/testRecords';

/** An accepted answer, or one from a saved record. It has the fields of its kind. */
export type AnswerInfo = Omit<AnswerRecord, 'testId' | 'subTests'>;

/**
 * What every template gets from the page that asks its question. The question's id is its key, so that each question
 * starts afresh: what was answered comes back by `answerInfo` alone.
 */
export type QuestionTemplateProps = {
  test: TestQuestion;
  /** Empty unless the app speaks Chinese. */
  instruction: string;
  instructionEn: string;
  /** The downloaded files. A picture or sound that is not among them is left out. */
  fileList?: FilesList;
  /** Without an answer, an earlier one is taken back. */
  onSelectEvent: (questionId: number, answer?: TestAnswer) => void;
  /** The answer that the page has accepted. Outside exams it shows what was right. */
  answerInfo?: AnswerInfo;
  /** The child looks through saved answers. */
  isReviewTest?: boolean;
  /** What was right stays hidden until the review. */
  isExamTest?: boolean;
  /** Handed in: nothing can be changed. */
  isComplete?: boolean;
  /** Before the question speaks by itself, in ms. */
  autoPlayDelay?: number;
  /** Where the last page turn led. */
  pageDirection?: PageDirection;

  // For questions that the child answers aloud.
  courseId?: number;
  lessonId?: number;
  goPreviousTest?: () => void;
  goNextTest?: () => void;
  disabled?: boolean;
  firstQuestion?: boolean;
  lastQuestion?: boolean;
  setIsRecognizing?: (isRecognizing: boolean) => void;
  autoRecord?: boolean;
};
