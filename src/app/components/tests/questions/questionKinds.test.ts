import {TestQuestionType} from '@/constants/tests';
import type {TestQuestion} from '@/models/test/testRecords';
import {isAnswerable} from './questionKinds';

const {TextOptions, TrueFalse, Dialogue, WordScramble, SentenceScramble, Recognition} = TestQuestionType;

const all: Partial<TestQuestion> = {
  options: [{id: 1, name: 'frog', correct: true}],
  trueFalseDisplay: 'Yes/No',
  dialogues: [{id: 1, statement: 'Hello', answer: 'Hi'}],
  statement: 'A __',
};

test.each<[TestQuestionType, keyof TestQuestion]>([
  [TextOptions, 'options'],
  [TrueFalse, 'trueFalseDisplay'],
  [Dialogue, 'dialogues'],
  [WordScramble, 'statement'],
  [SentenceScramble, 'statement'],
])('a child is asked the question "%s" if it has %s, and only then', (type, needed) => {
  const question = {id: 1, type};
  expect(isAnswerable({...question, [needed]: all[needed]} as TestQuestion)).toBe(true);
  expect(isAnswerable({...question, ...all, [needed]: undefined} as TestQuestion)).toBe(false);
});

test.each([
  [Recognition, true],
  ['sing' as TestQuestionType, false],
])('of the questions without a choice, a child is asked "%s": %s', (type, isAsked) =>
  expect(isAnswerable({id: 1, type, statement: 'Hello', options: []})).toBe(isAsked),
);
