import {TestComboType, TestQuestionType} from '@/constants/tests';
import {gapQuestions, splitArticle} from './clozeArticle';

test.each([
  ['one __ three four', [{text: 'one'}, {text: '', gap: {number: 0, after: ''}}, {text: 'three'}, {text: 'four'}]],
  [
    'so (__), or\n"___!"',
    [
      {text: 'so'},
      {text: '(', gap: {number: 0, after: '),'}},
      {text: 'or'},
      {text: '"', gap: {number: 1, after: '!"'}},
    ],
  ],
  ['', [{text: ''}]],
])('%s', (article, words) => expect(splitArticle(article)).toEqual(words));

test('gaps that nobody can fill are not asked', () => {
  const question = {type: TestQuestionType.TextOptions, statement: ''};
  const tests = [
    {...question, id: 1, options: [{id: 1, name: 'is', correct: true}]},
    {...question, id: 2, options: []},
  ];
  const combo = {id: 1, type: TestComboType.ClozeCombo, category: 'grammar', statement: 'It __ a __ of __.', tests};
  expect(gapQuestions(combo)).toEqual([tests[0], undefined, undefined]);
});
