import {levelTestAnswer} from './levelTestAnswer';

const child = {isDone: false, isLocked: false, total: 30, finished: 19, ratio: 2 / 3};

test.each([
  ['its result, even of a course that is not learned', {isDone: true, isLocked: true}, {is: 'result'}],
  ['a refusal before the service may open it', {isLocked: true, isOpen: true}, {is: 'locked'}],
  ['the test when the service opens it', {finished: 0, isOpen: true}, {is: 'test'}],
  ['how many lessons it takes', {}, {is: 'tooFew', minLimit: 20}],
  ['what is left, from two thirds on', {total: 24, finished: 16}, {is: 'lessonsLeft', rest: 8}],
  ['the same with a higher share', {total: 24, finished: 19, ratio: 0.8}, {is: 'tooFew', minLimit: 20}],
  ['the test after the last lesson', {finished: 30}, {is: 'test'}],
  ['the test of a course without lessons', {total: 0, finished: 0}, {is: 'test'}],
])('who asks for the final test gets %s', (_, changes, answer) =>
  expect(levelTestAnswer({...child, ...changes})).toEqual(answer),
);
