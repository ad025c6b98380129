import {LessonStatus} from '@/constants/lessons';
import type {AppointmentRecord} from '@/models/appointment/appointmentRecords';
import {openingLesson} from './openingLesson';

const booked = (id: number, chapterId: number, courseId = 1) =>
  ({course: {id: courseId}, lesson: {id, chapterId}}) as AppointmentRecord;
const {Done, Skipped, Reset, Book} = LessonStatus;
const progress = [
  {lessonId: 1, status: Done},
  {lessonId: 9, status: Reset},
  {lessonId: 5, status: Reset},
  {lessonId: 3, status: Skipped},
  {lessonId: 4, status: Book},
];

test.each([
  ['at the booked lesson of the earliest unit', [booked(7, 3), booked(8, 2), booked(6, 2), booked(1, 1, 2)], 8],
  ['at the first lesson to learn again', [booked(7, 3, 2)], 5],
])('a speech list opens %s', (_, appointments, lesson) =>
  expect(openingLesson(1, appointments, progress)).toBe(lesson),
);

test('a speech list opens at the last finished lesson if none is booked or has to be learned again', () => {
  const finished = progress.filter(({status}) => status !== Reset);
  expect(openingLesson(1, [], finished)).toBe(3);
});
