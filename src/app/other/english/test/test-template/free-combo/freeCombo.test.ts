import {PageDirection} from '@/constants/tests';
import type {TestAnswer} from '@/models/test/testRecords';
import {freeComboReducer, openFreeCombo, type FreeComboEvent} from './freeCombo';

const questions = [{id: 1}, {id: 2}, {id: 3}];
const right = {correct: true} as TestAnswer;

test.each([
  ['a new combo', false, {}, 0],
  ['a combo that a class has interrupted', false, {1: right, 3: right}, 1],
  ['a combo with all its answers', false, {1: right, 2: right, 3: right}, 2],
  ['a review', true, {1: right}, 0],
])('%s opens at the right question', (_, isReview, answers, index) =>
  expect(openFreeCombo(questions, {isReview, answers}).index).toBe(index),
);

const turned = (pageDirection: PageDirection): FreeComboEvent => ({type: 'turned', pageDirection, last: 2});

test.each<[string, FreeComboEvent[], object]>([
  [
    'tiles don’t count before they are confirmed',
    [{type: 'arranged', id: 1, answer: right}],
    {unconfirmed: {1: right}},
  ],
  [
    'confirmed tiles count as an answer',
    [
      {type: 'arranged', id: 1, answer: right},
      {type: 'confirmed', id: 1},
    ],
    {answers: {1: right}},
  ],
  [
    'turning back at the first question stays there',
    [turned(PageDirection.Previous), turned(PageDirection.Next)],
    {index: 1},
  ],
  ['turning on at the last question stays there', Array(5).fill(turned(PageDirection.Next)), {index: 2}],
])('%s', (_, events, expected) => {
  const opened = openFreeCombo(questions, {isReview: false, answers: {}});
  expect(events.reduce(freeComboReducer, opened)).toEqual({...opened, pageDirection: expect.anything(), ...expected});
});
