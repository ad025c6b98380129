import {AnswerType} from '@/constants/homework';
import {answerTypeOf} from './answerKinds';

const {Record: record, Video: video, Photo: photo} = AnswerType;

test.each([
  [[photo, video, record], record],
  [[photo, video], video],
  [[photo], photo],
  [[], undefined],
])('a homework that asks for %j is answered by %s', (kinds, expected) => {
  expect(answerTypeOf({sections: kinds.map(answerType => ({answerType}))})).toBe(expected);
});
