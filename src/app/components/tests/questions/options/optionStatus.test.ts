import {OptionStatus} from '@/constants/tests';
import {optionStatusRule, type OptionsState} from './optionStatus';
import {trueFalseOptions} from './trueFalseOptions';

const {None, Selected, Correct, Incorrect, Other} = OptionStatus;
const wrong = {answerInfo: {id: 1, correct: false}};
const exam = {...wrong, isExamTest: true};

test.each<[string, OptionsState, OptionStatus[], boolean]>([
  ['asked', {}, [None, Selected, None], false],
  ['answered wrongly', wrong, [Correct, Incorrect, Other], true],
  ['answered rightly', {answerInfo: {id: 0, correct: true}}, [Correct, Other, Other], true],
  ['answered in an exam', exam, [None, Selected, None], false],
  ['handed in after an exam', {...exam, isComplete: true}, [Other, Selected, Other], true],
  ['pictures after an exam', {...exam, isComplete: true, staysPlain: true}, [None, Selected, None], true],
  ['looked at again', {...exam, isReviewTest: true}, [Correct, Incorrect, Other], true],
  ['never answered', {isReviewTest: true, answerInfo: {}}, [Other, Other, Other], true],
])('options %s', (_, state, statuses, isOff) => {
  const {statusOf, disabled} = optionStatusRule(state, state.answerInfo?.id, 1);
  expect([0, 1, 2].map(key => statusOf({key, correct: key === 0}))).toEqual(statuses);
  expect(disabled).toBe(isOff);
});

test.each([
  ['Yes/No', true, ['Yes']],
  ['Yes/No/Perhaps', false, ['No']],
  ['Same/Same', false, ['Same', 'Same']],
  [undefined, true, []],
])('of the labels %s, a statement that is %s has %j right', (trueFalseDisplay, correct, right) => {
  const options = trueFalseOptions({id: 1, statement: '', trueFalseDisplay, correct} as never);
  expect(options.filter(option => option.correct).map(({value}) => value)).toEqual(right);
});
