import {HOMEWORK_TYPE} from '@/constants/homework';
import type {ClassmateWork} from '@/models/lesson/classWorksModel';
import {coverHeight, coverOfWork, voiceWidth} from './workKinds';

test.each([
  ['a recording of 9 s', voiceWidth(9), 100],
  ['a recording of 34.2 s', voiceWidth(34.2), 200],
  ['a recording of one minute', voiceWidth(60), 300],
  ['a recording of five minutes', voiceWidth(300), 300],
  ['a square video', coverHeight({width: 9, height: 9}, HOMEWORK_TYPE.video), 125],
  ['a square picture', coverHeight({width: 9, height: 9}, HOMEWORK_TYPE.image), 222],
  ['an upright video', coverHeight({width: 9, height: 16}, HOMEWORK_TYPE.video), 222],
  ['a wide picture', coverHeight({width: 16, height: 9}, HOMEWORK_TYPE.image), 125],
])('the size of %s', (_, size, expected) => {
  expect(size).toBe(expected);
});

test.each([
  ['a picture', HOMEWORK_TYPE.image, 'kite.jpg'],
  ['a video', HOMEWORK_TYPE.video, 'film.jpg,ar_auto'],
  ['a recording', HOMEWORK_TYPE.record, undefined],
] as const)('the cover of %s', (_, type, cover) => {
  const work = {studentId: 1, homeworkImage: 'kite.jpg', homeworkVideoSnapshot: 'film.jpg'};
  expect(coverOfWork(work as ClassmateWork, type)).toBe(cover);
});
