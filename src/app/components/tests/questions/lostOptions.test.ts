import {TestComboType, TestQuestionType} from '@/constants/tests';
import type {ComboTest, TestQuestion} from '@/models/test/testRecords';
import {withoutLostOptions} from './lostOptions';

const option = (id: number, file: string, correct: boolean) => ({
  id,
  name: 'cat',
  correct,
  soundUri: file,
  logoUri: file,
});
const question = (type: TestQuestionType, more: Partial<TestQuestion> = {}): TestQuestion => ({
  id: 1,
  type,
  statement: '',
  options: [option(1, '/there', true), option(2, '/lost', false), option(3, '/there', false)],
  ...more,
});

test.each<[string, TestQuestion, number[]]>([
  ['a word stays without its sound', question(TestQuestionType.TextOptions), [1, 2, 3]],
  ['a picture with a name stays', question(TestQuestionType.PictureOptions), [1, 2, 3]],
  ['a picture without a name is removed', question(TestQuestionType.PictureOptions, {enableOptionText: false}), [1, 3]],
  ['a sound is removed', question(TestQuestionType.AudioOptions), [1, 3]],
  [
    'without the right answer, all are removed',
    question(TestQuestionType.AudioOptions, {options: [option(1, '/lost', true), option(2, '/there', false)]}),
    [],
  ],
])('options whose file is lost: %s', (_, asked, left) => {
  const combo: ComboTest = {id: 5, type: TestComboType.FreeCombo, category: '', tests: [asked]};
  const [outer] = withoutLostOptions([{...combo, id: 6, tests: [combo]}], {'/there': '/phone/there'});
  const inner = outer?.tests?.[0] as ComboTest;
  expect((inner.tests?.[0] as TestQuestion).options?.map(({id}) => id)).toEqual(left);
});
