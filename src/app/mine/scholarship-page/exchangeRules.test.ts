import {APP_IDS} from '@/constants/subjects';
import {priceOf, subjectOf} from './exchangeRules';

const {ENGLISH, MATH_K12, READ_TRAINING_CAMP} = APP_IDS;

test.each([
  ['a course without a price of the service', {appId: ENGLISH, courseId: 0}, [], 5000],
  ['one with it', {appId: ENGLISH, courseId: 0}, [{appId: ENGLISH, course: 0, amount: 4550}], 4550],
  ['one that is priced at nothing', {appId: ENGLISH, courseId: 0}, [{appId: ENGLISH, course: 0, amount: 0}], 4000],
  ['a reading course', {appId: ENGLISH, courseId: 3}, [{appId: READ_TRAINING_CAMP, course: 3, amount: 6500}], 6500],
  ['another subject', {appId: MATH_K12, courseId: 0}, [], 4000],
  ['another subject for nothing', {appId: MATH_K12, courseId: 0}, [{appId: MATH_K12, amount: 0}], 0],
])('%s costs as much a lesson', (_, choice, config, price) => expect(priceOf(choice, config)).toBe(price));

test('reading courses belong to the reading camp', () => {
  expect([0, 3].map(courseId => subjectOf({appId: ENGLISH, courseId}))).toEqual([ENGLISH, READ_TRAINING_CAMP]);
});
