import {TestComboType, TestQuestionType, TestType} from '@/constants/tests';
import type {ComboTest} from '@/models/test/testRecords';
import {canCorrect, mistakesOf} from './mistakes';

const combo = (id: number, ...questions: number[]): ComboTest => ({
  id,
  type: TestComboType.FreeCombo,
  category: 'reading',
  tests: questions.map(question => ({id: question, type: TestQuestionType.TrueFalse, statement: ''})),
});
const test1 = {name: '7', tests: [combo(1, 11, 12), combo(2, 21), combo(3, 31, 32)]};
const answer = (testId: number, correct: boolean) => ({testId, correct});

test('only what was answered wrongly is asked again, in the order of the test', () => {
  const records = [
    {testId: 3, subTests: [answer(31, true), answer(32, false)]},
    {testId: 2, subTests: [answer(21, true)]},
    // The test has changed since: one question has left it.
    {testId: 1, subTests: [answer(12, false), answer(19, false)]},
    {testId: 9, subTests: [answer(91, false)]},
  ];
  expect(mistakesOf(test1, records)).toEqual({name: '7', tests: [combo(1, 12), combo(3, 32)]});
});

test('an article asks only for the wrong words, and the others stand in its gaps', () => {
  const questions = ['is', 'are'].map((name, id) => ({id, options: [{id, name, correct: true}]}));
  const article = {...combo(1), type: TestComboType.ClozeCombo, statement: 'It __ big. We __ small.', tests: questions};
  const [asked] = mistakesOf({tests: [article as never]}, [
    {testId: 1, subTests: [answer(0, true), answer(1, false)]},
  ]).tests!;
  expect([asked!.statement, asked!.tests]).toEqual(['It is big. We __ small.', [questions[1]]]);
});

const done = [{testId: 1}, {testId: 2}, {testId: 3}];
test.each([
  ['exercises after a class', TestType.Normal, done, true],
  ['exercises before a class', TestType.Preview, done, true],
  ['an exam', TestType.Unit, done, false],
  ['exercises that are not all answered', TestType.Normal, done.slice(1), false],
])('whether mistakes can be corrected in %s', (_, testType, records, can) =>
  expect(canCorrect(test1, records, testType)).toBe(can),
);
