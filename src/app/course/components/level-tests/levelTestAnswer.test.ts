import {levelTestAnswer} from './levelTestAnswer';

const child = {isDone: false, isLocked: false, total: 30, finished: 19, ratio: 2 / 3};

test.each([
  ['its result, even if the course is locked', {isDone: true, isLocked: true}, {is: 'result'}],
  ['a refusal for a locked course, even if the service opens the test', {isLocked: true, isOpen: true}, {is: 'locked'}],
  ['the test if the service opens it, before any lesson is finished', {finished: 0, isOpen: true}, {is: 'test'}],
  ['the number of lessons to finish before it', {}, {is: 'tooFew', minLimit: 20}],
  ['the number of lessons left, once two thirds are finished', {total: 24, finished: 16}, {is: 'lessonsLeft', rest: 8}],
  [
    'the number of lessons to finish before it, where two thirds are not enough',
    {total: 24, finished: 19, ratio: 0.8},
    {is: 'tooFew', minLimit: 20},
  ],
  ['the test after the last lesson', {finished: 30}, {is: 'test'}],
  ['the test of a course without lessons', {total: 0, finished: 0}, {is: 'test'}],
])('who asks for the final test gets %s', (_, changes, answer) =>
  expect(levelTestAnswer({...child, ...changes})).toEqual(answer),
);
