import {TestType} from '@/constants/tests';
import type {ComboTest, TestInfoRecord} from '@/models/test/testRecords';
import {practiceCards} from './practiceCards';

jest.mock('../question-templates', () => ({
  templateOf: (_category: string, {id}: {id: number}) => (id > 0 ? () => null : undefined),
}));

const combo = (category: string, ...ids: number[]) =>
  ({id: 1, category, tests: ids.map(id => ({id}))}) as unknown as ComboTest;
const ofLesson = (...tests: ComboTest[]): TestInfoRecord => ({tests});

const {Preview, Normal} = TestType;
const none = {practice: ofLesson(), hasReadBook: false};
const inWords = (facts: Parameters<typeof practiceCards>[0]) =>
  practiceCards(facts).map(({category, isDone, isLocked, isEmpty}) =>
    [category, isDone && 'done', isLocked && 'locked', isEmpty && 'empty'].filter(Boolean).join(' '),
  );

test.each<[string, Parameters<typeof practiceCards>[0], string[]]>([
  [
    'without a book only the parts that the lesson has are shown, and a saved score of 0 unlocks the next one',
    {
      ...none,
      testType: Preview,
      practice: ofLesson(combo('Quiz', 5), combo('Word', 4), combo('Speaking', 6)),
      progress: {preTestSummary: {word: 0}, testSummary: {speaking: 100}},
    },
    ['word done', 'speaking', 'quiz locked'],
  ],
  [
    'with a book all parts are shown, and an empty one doesn’t block the next',
    {...none, testType: Preview, practice: ofLesson(combo('video', 0), combo('word', 4), combo('quiz', 5)), bookId: 9},
    ['video empty', 'word', 'speaking locked empty', 'quiz locked'],
  ],
  [
    'a video that can’t be played doesn’t block the next part',
    {
      ...none,
      testType: Preview,
      practice: ofLesson(combo('video', 3), combo('word', 4), combo('quiz', 5)),
      hasVideoFailed: true,
    },
    ['video', 'word', 'quiz locked'],
  ],
  [
    'a book that was read unlocks the next part, and a later part may be done already',
    {
      testType: Normal,
      practice: ofLesson(combo('vocabulary', 4), combo('reading', 5)),
      progress: {homework: {homeworkVoice: 'a.mp3'}},
      bookId: 9,
      hasReadBook: true,
    },
    ['book done', 'vocabulary', 'reading locked', 'homework done locked'],
  ],
  [
    'a lesson without questions and without a book shows only its homework',
    {...none, testType: Normal, progress: {homework: {}}},
    ['homework'],
  ],
])('%s', (_, facts, cards) => expect(inWords(facts)).toEqual(cards));
