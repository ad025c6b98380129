import {act, fireEvent, render, screen} from '@testing-library/react';
import {TestQuestionType} from '@/constants/tests';
import type {RecognitionAnswer, TestQuestion} from '@/models/test/testRecords';
import * as speech from '../../../sounds/speech/useSpeechAttempts';
import {iconLabel} from '../../../kit/icon/iconLabels';
import type {QuestionTemplateProps} from '../questionTemplate';
import {questionTemplates} from '../questionTemplates';

const spoken: RecognitionAnswer = {
  score: 95,
  correct: true,
  results: [{word: 'Hi', score: 95, type: 1}],
  recognizeType: 12,
};
const {Recognition, Dialogue} = TestQuestionType;

test.each<[string, Partial<TestQuestion>, object]>([
  ['a sentence', {type: Recognition, statement: 'Hi'}, spoken],
  [
    'the answer to a partner',
    {type: Dialogue, dialogues: [{id: 3, statement: 'Hello', answer: 'Hi'}] as TestQuestion['dialogues']},
    {resultArray: [{dialogueId: 3, ...spoken}]},
  ],
])('%s that a child has said is handed in with its score, which shows again later', async (_, question, saved) => {
  const idle = {isStarting: false, isRecording: false, isScoring: false, failure: undefined, starCount: undefined};
  const actions = {record: jest.fn(), stop: jest.fn(), drop: jest.fn()};
  const attempts = jest.spyOn(speech, 'useSpeechAttempts').mockReturnValue({...idle, ...actions});
  const onSelectEvent = jest.fn();
  const {Template} = questionTemplates[question.type!]!;
  const test = {id: 7, statement: '', type: Recognition, ...question};
  const props = {test, instruction: '', instructionEn: '', onSelectEvent};
  const {unmount} = render(<Template {...props} />);
  await act(async () => undefined);
  expect(attempts.mock.lastCall![0]).toMatchObject({sentence: 'Hi', savedStarCount: undefined});
  act(() => attempts.mock.lastCall![0].onRecognitionEnd!(spoken));
  expect(onSelectEvent.mock.calls).toEqual([[7, saved]]);
  unmount();
  render(<Template {...props} answerInfo={saved} />);
  await act(async () => undefined);
  expect(attempts.mock.lastCall![0].savedStarCount).toBe(5);
});

test.each<[string, Partial<QuestionTemplateProps>, stars: boolean, canSpeak: boolean]>([
  ['an exercise', {}, true, true],
  ['an exam', {isExamTest: true}, false, true],
  ['an exam that was handed in', {isExamTest: true, isComplete: true}, false, false],
  ['the review of an exam', {isExamTest: true, isReviewTest: true}, true, false],
])('a child sees its stars, and can speak again, only where it should: %s', async (_, state, hasStars, canSpeak) => {
  const idle = {isStarting: false, isRecording: false, isScoring: false, failure: undefined};
  const actions = {record: jest.fn(), stop: jest.fn(), drop: jest.fn()};
  jest
    .spyOn(speech, 'useSpeechAttempts')
    .mockImplementation(({savedStarCount}) => ({...idle, ...actions, starCount: savedStarCount}));
  for (const [type, answerInfo] of [
    [Recognition, spoken],
    [Dialogue, {resultArray: [{dialogueId: 3, ...spoken}]}],
  ] as const) {
    const {Template} = questionTemplates[type]!;
    const test = {id: 7, type, statement: 'Hi', dialogues: [{id: 3, statement: 'Hello', answer: 'Hi'}]} as TestQuestion;
    const props = {test, instruction: '', instructionEn: '', onSelectEvent: jest.fn(), answerInfo};
    const {unmount} = render(<Template {...props} {...state} />);
    await act(async () => undefined);
    expect(screen.queryAllByRole('img', {name: '5/5'})).toHaveLength(Number(hasStars));
    fireEvent.click(screen.getByRole('button', {name: iconLabel('record')}));
    expect(actions.record.mock.calls.splice(0)).toHaveLength(Number(canSpeak));
    unmount();
  }
});
