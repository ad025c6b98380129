import {act, render} from '@testing-library/react';
import {TestQuestionType} from '@/constants/tests';
import type {RecognitionAnswer, TestQuestion} from '@/models/test/testRecords';
import * as speech from '../../../sounds/speech/useSpeechAttempts';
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
