import {TestComboType, TestQuestionType} from '@/constants/tests';
import type {ComboTest, TestAnswers, TestQuestion} from '@/models/test/testRecords';
import {
  answeredShare,
  comboScore,
  correctedScore,
  hasWorkIn,
  isFirstFinish,
  nextCombo,
  playableCombos,
  savedAnswers,
  withCorrections,
} from './comboRules';
import type {ComboWork} from './test-template/comboTemplate';

const question = (id: number, type = TestQuestionType.TextOptions): TestQuestion => ({
  id,
  type,
  statement: '',
  options: [{id: 1, name: 'A'}],
});
const combo = (id: number, category: string, tests: ComboTest['tests'] = []): ComboTest => ({
  id,
  type: TestComboType.FreeCombo,
  category,
  tests,
});
const right = {id: 1, correct: true, shuffleArray: []};
const wrong = {...right, correct: false};
const spoken = (isRight: boolean) => ({
  resultArray: [{dialogueId: 1, score: 80, correct: isRight, results: [], recognizeType: 12 as const}],
});

const three = [question(1), question(2), question(3)];
test.each<[string, ComboTest['tests'], TestAnswers, number]>([
  ['a question without an answer is wrong', three, {1: right, 2: right}, 67],
  ['a dialogue counts by its first sentence', three, {1: spoken(true), 2: spoken(false), 3: right}, 67],
  ['questions of inner combos count one by one', [combo(9, '', three), combo(8, '', [question(4)])], {4: right}, 25],
  ['a text has no questions', undefined, {5: {result: 'My cat'}}, 0],
])('the score of a combo: %s', (_, tests, answers, score) =>
  expect(comboScore({...combo(5, ''), tests}, answers)).toBe(score),
);

test('what was right before a correction still counts, and keeps its place', () => {
  const last = {subTests: [1, 2, 3].map(testId => ({testId, ...spoken(true)})).concat({testId: 4, ...spoken(false)})};
  expect(correctedScore(last, {4: spoken(true)})).toBe(100);
  expect(correctedScore(last, {4: spoken(false)})).toBe(75);
  expect(correctedScore(undefined, {4: right, 5: wrong})).toBe(50);
  const corrected = withCorrections(last, [{testId: 2, ...right}]);
  expect(corrected.map(({testId, correct}) => [testId, correct])).toEqual([[1], [2, true], [3], [4]]);
});

const combos = ['Listening', 'grammar', 'Reading', 'spelling', 'writing'].map((name, index) => combo(index + 1, name));
test.each<[string, number, Parameters<typeof nextCombo>[2], number | undefined]>([
  ['the one after it', 3, {summary: {listening: 80, reading: 60}}, 4],
  ['the first open one, if the one after it is done', 3, {summary: {reading: 60, spelling: 90}}, 1],
  ['the next one without a score, and 0 is a score', 1, {summary: {listening: 80, grammar: 0, spelling: 0}}, 3],
  ['none at the end', 5, {summary: {listening: 1, grammar: 1, reading: 1, spelling: 1, writing: 0}}, undefined],
  [
    'the first that a course test doesn’t list as done',
    3,
    {testDetails: [1, 3].map(testId => ({testId, score: 0}))},
    2,
  ],
])('after a saved combo comes %s', (_, savedId, scores, next) =>
  expect(nextCombo(combos, savedId, scores)?.comboId).toBe(next),
);

test.each([
  [undefined, 100, true],
  [80, 100, true],
  [100, 100, false],
  [80, 90, false],
])('a test whose progress goes from %p to %p percent is finished for the first time: %p', (before, now, isFirst) =>
  expect(isFirstFinish({progress: before}, {progress: now})).toBe(isFirst),
);

test.each<[string, ComboWork, boolean]>([
  ['nothing', {answers: {}}, false],
  ['an answer that was taken back', {answers: {1: undefined}}, false],
  ['one answer', {answers: {1: right}}, true],
  ['tiles that were not confirmed', {answers: {}, unconfirmed: {1: {correct: true, words: []}}}, true],
  ['a text', {answers: {7: {result: 'My cat'}}}, true],
])('whether the child is asked before it loses %s', (_, work, isAsked) => expect(hasWorkIn(work)).toBe(isAsked));

test('a withdrawn answer leaves its question open', () =>
  expect(answeredShare(three, {1: right, 2: undefined, 3: {} as never})).toBeCloseTo(1 / 3));

const inner = {testId: 9, subTests: [{testId: 3, ...right}]};
test('a review knows the answers that were given', () =>
  expect(savedAnswers([{testId: 5, subTests: [{testId: 1, ...right}, {testId: 2}, inner]}], 5)).toEqual({
    1: {testId: 1, ...right},
    3: {testId: 3, ...right},
  }));

test('questions that nobody can answer are left out, and combos without any question too', () => {
  const unknown = question(7, TestQuestionType.SceneSelection);
  const toRead = question(8, TestQuestionType.Recognition);
  const withoutLabels = question(9, TestQuestionType.TrueFalse);
  const withoutOptions = {...question(10), options: []};
  const withoutWords = [TestQuestionType.Dialogue, TestQuestionType.SentenceScramble].map(type => question(11, type));
  const text = {...combo(8, ''), type: TestComboType.WritingCombo};
  const [plain, story, ...others] = playableCombos([
    combo(5, '', [...three, unknown, toRead, withoutLabels, withoutOptions, ...withoutWords]),
    combo(6, '', [combo(5, '', [...three, toRead])]),
    combo(7, '', [unknown, withoutOptions]),
    text,
  ]);
  expect([plain?.tests?.length, (story?.tests?.[0] as ComboTest).tests?.length, others]).toEqual([4, 3, [text]]);
  const article = {...combo(9, '', [...three, withoutOptions]), type: TestComboType.ClozeCombo};
  const [alone, inside] = playableCombos([article, combo(10, '', [article])]);
  expect([alone?.tests?.length, (inside?.tests?.[0] as ComboTest).tests?.length]).toEqual([4, 3]);
});
