import {TestStatus} from '@/constants/tests';
import type {AnswerRecord} from '@/models/test/testRecords';
import {answersOf, choicesOf, kindOf, recordOf, toSaved} from './answers';
import {withoutSettled} from './unsentAnswers';

const photo = (testId: number, result = `https://files/${testId}.jpg`) => ({testId, result});
const tasks = [7, 12, 13].map(id => ({id}));

test('all answers are saved in the order of their tasks, with what the service has added to them', () => {
  const known = {...photo(12), seenAt: 5} as AnswerRecord;
  const answers = {...answersOf({subTests: [known, {testId: 13}]}), 7: photo(7)};
  expect(toSaved(answers, {roomId: 3, teacherId: 4})).toEqual({
    testId: 7,
    roomId: 3,
    teacherId: 4,
    subTests: [photo(7), known],
  });
});

test.each([
  ['nothing', [], [true, false, false]],
  ['the first task', [7], [true, true, false]],
  ['a later one only', [12], [true, true, false]],
  ['all', [7, 12, 13], [true, true, true]],
])('which tasks are open once the child has answered %s', (_, answered, open) =>
  expect(choicesOf(tasks, answersOf({subTests: answered.map(id => photo(id))})).map(({enable}) => enable)).toEqual(
    open,
  ),
);

test('the record of the homework is found by the first task, or else by the lesson', () => {
  const [other, ofLesson, ofTask] = [{testId: 1}, {testId: 12, lessonId: 5}, {testId: 7, lessonId: 6}];
  expect(recordOf([other, ofLesson, ofTask], tasks, 5)).toBe(ofTask);
  expect(recordOf([other, ofLesson], tasks, 5)).toBe(ofLesson);
  expect(recordOf([other], tasks, 5)).toBeUndefined();
});

test.each([
  ['https://files/IMG_1.MOV', 'video'],
  ['https://files/a.mp4?v=1.mp3', 'video'],
  ['https://files/a.mp3', 'voice'],
  ['https://files.mp3/a.jpg', 'photo'],
])('%s is a %s', (address, kind) => expect(kindOf(address)).toBe(kind));

test('an unsent answer stays until the service has it, or the teacher has reviewed an earlier one', () => {
  const record = {testId: 7, subTests: [photo(7), photo(12)]};
  const unsent = {7: {result: 'https://files/new.jpg'}, 12: {result: photo(12).result}, 13: {result: 'x'}};
  const left = (status: TestStatus) => Object.keys(withoutSettled({record: {...record, status}, unsent}).unsent);
  expect(left(TestStatus.Resubmit)).toEqual(['7', '13']);
  expect(left(TestStatus.Review)).toEqual(['13']);
});
