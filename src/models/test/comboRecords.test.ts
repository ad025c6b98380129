import {TestComboType, TestQuestionType} from '@/constants/tests';
import {buildAdvice, buildComboRecord, filterWrongQuestions, isAnswerCorrect} from './comboRecords';
import type {ComboTest, TestQuestion} from './testRecords';

const question = (id: number, more: Partial<TestQuestion> = {}): TestQuestion => ({
  id,
  type: TestQuestionType.TextOptions,
  statement: '',
  ...more,
});
const combo = (id: number, tests: ComboTest['tests']): ComboTest => ({
  id,
  type: TestComboType.FreeCombo,
  category: 'reading',
  tests,
});
const right = {id: 1, correct: true, shuffleArray: [1, 2]};
const wrong = {...right, correct: false};
const spoken = (...correct: boolean[]) => ({
  resultArray: correct.map(is => ({dialogueId: 1, score: 70, correct: is, results: [], recognizeType: 12 as const})),
});

test.each([
  [right, true],
  [wrong, false],
  [undefined, false],
  [spoken(true, false), true],
  [spoken(), false],
  [{result: 'My dog'}, false],
])('the answer %j is correct: %p', (answer, isCorrect) => expect(isAnswerCorrect(answer)).toBe(isCorrect));

test('answers are saved in the order of the questions’ ids, withdrawn ones without their fields', () => {
  const answers = {12: right, 3: spoken(true), 7: undefined};
  expect(buildComboRecord(combo(5, [question(12), question(3), question(7)]), answers)).toEqual({
    testId: 5,
    subTests: [{testId: 3, ...spoken(true)}, {testId: 7}, {testId: 12, ...right}],
  });
  expect(buildComboRecord(combo(5, []), {5: {result: 'My dog'}}, {}).subTests).toEqual([{testId: 5, result: 'My dog'}]);
});

test('combos within a combo are saved in their order, together with unanswered questions', () => {
  const outer = combo(5, [combo(9, [question(2), question(1)]), combo(8, [question(4)]), question(3)]);
  expect(buildComboRecord(outer, {1: right, 3: right, 4: wrong}, {fluency: 80})).toEqual({
    testId: 5,
    subTests: [
      {testId: 9, subTests: [{testId: 2}, {testId: 1, ...right}]},
      {testId: 8, subTests: [{testId: 4, ...wrong}]},
      {testId: 3, ...right},
    ],
    fluency: 80,
  });
});

test('the advice after wrong answers names each lesson once', () => {
  const refLessons = [{id: 31}, {id: 30}];
  const questions = [
    question(1, {refLessons}),
    question(2, {refLessons: [{id: 30}, {id: 32}]}),
    question(3, {refLessons: [{id: 40}], refTest: true}),
    question(4, {refLessons: [{id: 50}]}),
    question(5, {refLessons: [{id: 60}]}),
    question(6),
  ];
  const answers = {1: wrong, 2: spoken(false), 3: wrong, 4: right, 6: wrong};
  expect(buildAdvice(combo(5, questions), answers)).toEqual({lessonIds: [31, 30, 32], testLessonIds: [40]});
});

test('the filter keeps wrong answers, and records without single answers', () => {
  const mixed = {
    testId: 1,
    subTests: [
      {testId: 11, ...wrong},
      {testId: 12, ...right},
      {testId: 13, ...spoken(true, false)},
    ],
  };
  const perfect = {testId: 2, subTests: [{testId: 21, ...right}, {testId: 22}]};
  const single = {testId: 4, subTests: [{testId: 41, ...wrong}]};
  expect(filterWrongQuestions([mixed, perfect, {testId: 3}, single])).toEqual([
    {testId: 1, subTests: [mixed.subTests[0], mixed.subTests[2]]},
    {testId: 3},
    single,
  ]);
});
