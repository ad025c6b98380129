import type {TestCategoryType, TestComboType, TestQuestionType, TestStatus, UpgradeTestStatus} from '@/constants/tests';
import type {ReviewScores, TestV2Item} from './testV2Records';

// Fields that end in "Uri" are paths on the resource host, or whole addresses.

/** A lesson as advice names it; the name of an English lesson is its number. */
export type NamedLesson = {id: number; name: string};

/** Scores from 0 to 100, by category. One that is absent was not tested yet; 0 is a score. */
export type CategoryScores = Partial<Record<TestCategoryType, number>>;

/** What the child has reached in a test: one score for each category that it asked for, and what follows from them. */
export type TestSummary = CategoryScores & {
  /** The score of the whole test. */
  overall?: number;
  /** How much of the test is done, in percent. */
  progress?: number;
  /** Time spent, by category. */
  seconds?: CategoryScores;
  /** Words a minute. */
  readingFluency?: number;
  grammarFluency?: number;
  /** Lessons whose exercises are worth doing again. */
  testLessons?: readonly NamedLesson[];
  /** Lessons worth learning again. */
  lessons?: readonly NamedLesson[];
  /** In unix seconds. */
  testAt?: number;
};

/** What the app reports of one finished combo. */
export type ComboSummary = {
  category: string;
  score: number;
  seconds: number;
  /** Words a minute; only for combos that measure it. */
  fluency?: number;
  /** How many combos the test has; only for reviews. */
  total?: number;
};

/** A place in a picture, counted from its centre: to the right and down. */
export type Point = {x: number; y: number};
/** Its point is the upper left corner. */
export type Area = Point & {width: number; height: number};
/** A stretch of an animation, by its first and its last frame. */
export type Stretch = {begin: number; end: number};

export type TestOption = {
  id: number;
  name: string;
  correct?: boolean;
  soundUri?: string;
  logoUri?: string;

  // Practice of lessons at schools.
  /** What it is called, in place of `name`. */
  word?: string;
  lottieUri?: string;
  lottieLoop?: boolean;
  /** Where it is dropped. */
  area?: Area;
  /** Where a part is tapped; it may show several times. */
  areas?: readonly Area[];
  /** The stretch of the question's animation that plays once it is found. */
  begin?: number;
  end?: number;
  /** Where a thing stands in a scene, and where it goes once it is found; without `away` it leaves the screen. */
  point?: Point;
  away?: Point;
  /** The stretches of the scene's two further animations that play at its turn. */
  duration?: Stretch;
  duration1?: Stretch;
};

/** A tile of a scramble. */
type ScrambleWord = {id: number; word: string};

type TestDialogue = {
  id: number;
  statement: string;
  answer: string;
  soundUri?: string;
  answerSoundUri?: string;
  logoUri?: string;
};

export type TestQuestion = {
  id: number;
  type: TestQuestionType;
  /** The sentence, the question, or the pattern of a scramble, where "__" is a gap. */
  statement?: string;
  logoUri?: string;
  soundUri?: string;
  /** In place of the combo's. */
  instruction?: string;
  instructionEn?: string;
  options?: readonly TestOption[];
  /** Options speak when touched, unless this is false. */
  enableOptionSound?: boolean;
  /** Pictures have their name below them, unless this is false. */
  enableOptionText?: boolean;
  /** True or false: whether the first label is the right one. */
  correct?: boolean;
  /** True or false: both labels, with "/" between them. */
  trueFalseDisplay?: string;
  /** Some tests have the bare words. A tile's id is its place. */
  scrambleWords?: readonly (ScrambleWord | string)[];
  /** The right order, with blanks between the parts or braces around them. */
  scrambleAnswer?: string;
  /** What the sentence means in Chinese. */
  script?: string;
  /** Only the first is played and scored. */
  dialogues?: readonly TestDialogue[];
  /** What to learn again after a wrong answer: lessons, or with `refTest` their exercises. */
  refLessons?: readonly {id: number}[];
  refTest?: boolean;

  // Practice of lessons at schools.
  videoUri?: string;
  /** Shown in place of `logoUri` once it is there. */
  lottieUri?: string;
  /** Behind the whole page: a picture, or an animation that ends in ".json". */
  bgLogoUri?: string;
  bgColor?: string;
  /** Before everything that moves. */
  frontLogoUri?: string;
  /** Heard before the sound of the statement. */
  bgSoundUri?: string;
  /** Where the picture stands on the page. */
  sourceAlign?: 'top' | 'middle' | 'bottom';
  /** With "vertical" the picture is wide and its options stand in a column. */
  optionAlign?: string;
  /** How small an option is when it arrives, in a number or in digits; "scale": as wide as the picture. */
  optionScale?: number | string;
  /** Where the only right option flies to. */
  area?: Point;
  /** Whether an option's own stretch plays when it leaves or when it arrives. */
  lottiePlayAt?: 'start' | 'over';
  lottieDuration?: {start?: Stretch; fail?: Stretch; success?: Stretch};
  /** Two further animations of a scene, and where they stand. */
  lottiePoint?: Point;
  lottie1Uri?: string;
  lottie1Point?: Point;
  /** With "random" the things of a scene are found in any order. */
  optionPlaySequence?: string;
  /** With "straight" they slide away, else they jump. */
  optionMoveMode?: string;
  /** Of the dotted lines between parts and their names. */
  lineColor?: string;
};

export type StoryCard = {text?: string; soundUri?: string; logoUri?: string};

/** Questions that belong together. */
export type ComboTest = {
  id: number;
  type: TestComboType;
  /** A `TestCategoryType`, but in any letter case. */
  category: string;
  instruction?: string;
  instructionEn?: string;
  /** Questions, or combos with questions of their own; `type` tells which. */
  tests?: readonly (TestQuestion | ComboTest)[];
  /** The story, the article with gaps, or the task of a writing combo. */
  statement?: string;
  soundUri?: string;
  logoUri?: string;
  storyCards?: readonly StoryCard[];
  /** Time to read the text, in seconds. */
  countdown?: number;
  wordsCount?: number;
  /** The model essay of a writing combo. */
  referencedPassage?: string;
};

/** The test of a lesson or a course. */
export type TestInfoRecord = {
  /** The lesson's name, or the course's in Chinese; `nameEn` is the course's in every other language. */
  name?: string;
  nameEn?: string;
  tests?: readonly ComboTest[];
  /** The combos of the second generation, which has a page of its own. */
  testv2?: readonly TestV2Item[];
  /** Videos to watch before the test; the first is played. */
  previewHD?: readonly string[];
};

export type OptionAnswer = {
  /** The chosen option. */
  id: number;
  correct: boolean;
  /** All options in the order the child saw, for the review. */
  shuffleArray: readonly number[];
};
export type TrueFalseAnswer = {
  /** The chosen label. */
  value: string;
  correct: boolean;
  /** Which of the labels it is, from "A"; story books leave it out. */
  letter?: string;
};
export type ScrambleAnswer = {
  correct: boolean;
  /** One for each gap; one that was emptied again has no fields. */
  words: readonly Partial<ScrambleWord & {index: number}>[];
};
/** A spoken answer. */
export type RecognitionAnswer = {
  score: number;
  correct: boolean;
  /** The type is -1 for a poor word, 1 for a good one and 0 between. */
  results: readonly {word: string; score: number; type: -1 | 0 | 1}[];
  recognizeType: 12;
};
/** The child could not be heard or scored. */
export type UnscoredAnswer = {correct: false};
export type DialogueAnswer = {resultArray: readonly (RecognitionAnswer & {dialogueId: number})[]};
export type WritingAnswer = {result: string};

export type TestAnswer =
  OptionAnswer | TrueFalseAnswer | ScrambleAnswer | RecognitionAnswer | UnscoredAnswer | DialogueAnswer | WritingAnswer;

/** The answers of a running combo by question id; that of a writing combo by the combo's own. */
export type TestAnswers = Record<number, TestAnswer | undefined>;

/** A saved answer with the fields of its kind. One that was withdrawn or never given has none of them. */
export type AnswerRecord = Partial<
  OptionAnswer & TrueFalseAnswer & ScrambleAnswer & RecognitionAnswer & DialogueAnswer & WritingAnswer
> & {
  /** The question, or the inner combo, whose answers are then in `subTests`. */
  testId: number;
  /** From 1 to 3, in the practice of lessons at schools. */
  starCount?: number;
  subTests?: readonly AnswerRecord[];
};

/** The saved answers of one combo. */
export type TestRecord = ReviewScores & {
  /** The combo. */
  testId: number;
  subTests?: readonly AnswerRecord[];
  /** Words a minute. */
  fluency?: number;
  /** Only the service sends what follows. */
  lessonId?: number;
  /** Where homework of the second generation stands with its teacher. */
  status?: TestStatus;
  /** What the teacher says of a text; the score is from 0 to 100. */
  reviewText?: string;
  reviewImage?: string;
  reviewVoice?: string;
  reviewScore?: number;
  /** The child's text as a machine would improve it, and whether it may be shown. */
  chatModelEssay?: string;
  chatDisplayStatus?: boolean;
};

/** What the app saves of one finished combo. Homework of the second generation names the class that it is for. */
export type ComboAnswers = Pick<TestRecord, 'testId' | 'subTests' | 'fluency'> & {roomId?: number; teacherId?: number};

/** How the child did in the final test of a course. */
export type UpgradeSummaryRecord = {
  /** Any other value means neither taken nor closed. */
  courseTestStatus?: UpgradeTestStatus;
  summary?: TestSummary;
  /** Of the test's review. */
  reviewSummary?: TestSummary;
  /** Whether the child passed. Without a verdict the overall score decides. */
  upgrade?: boolean;
  /** One for each combo that is done. */
  testDetails?: readonly {testId: number; score: number}[];
};
