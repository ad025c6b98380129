import {OPTION_LETTERS, TRUE_FALSE_SPLIT} from '@/constants/tests';
import type {TestQuestion, TrueFalseAnswer} from '@/models/test/testRecords';

/** The labels of a true-or-false question. The first says that the statement is right, the second that it is wrong. */
export function trueFalseOptions({trueFalseDisplay, correct}: TestQuestion): TrueFalseAnswer[] {
  const labels = trueFalseDisplay ? trueFalseDisplay.split(TRUE_FALSE_SPLIT) : [];
  const right = labels[correct ? 0 : 1];
  return labels.map((value, index) => ({value, correct: value === right, letter: OPTION_LETTERS[index]}));
}
