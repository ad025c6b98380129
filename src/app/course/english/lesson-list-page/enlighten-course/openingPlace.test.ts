import {LessonStatus} from '@/constants/lessons';
import type {AppointmentRecord} from '@/models/appointment/appointmentRecords';
import type {LessonProgressRecord} from '@/models/lesson/lessonRecords';
import {classesOf, openingLesson, openingUnit} from './openingPlace';

const {Done, Skipped, Reset} = LessonStatus;

/** Three units of three lessons: 11 to 13, 21 to 23, 31 to 33. */
const units = [1, 2, 3].map(id => ({
  id,
  name: '',
  lessons: [1, 2, 3].map(place => ({id: id * 10 + place, name: ''})),
}));
const booked = (lessonId: number, beginAt = 1, chapterId = Math.floor(lessonId / 10)) =>
  ({beginAt, course: {id: 7}, lesson: {id: lessonId, chapterId}}) as AppointmentRecord;
const over = (status: LessonStatus, ...ids: number[]) => ids.map(lessonId => ({lessonId, status}));

test.each<[string, AppointmentRecord[], LessonProgressRecord[], [unit: number, lesson: number]]>([
  ['at the next class', [booked(13, 5), booked(32, 4)], over(Reset, 11), [2, 1]],
  ['past a class whose unit is gone', [booked(99)], over(Reset, 22), [1, 1]],
  ['at the lesson to learn again', [], [...over(Done, 11, 12, 13), ...over(Reset, 12)], [0, 2]],
  ['after the last finished unit', [], over(Skipped, 11, 12, 13), [1, 0]],
  ['at the end of the last unit', [], over(Done, 31, 32, 33), [2, 2]],
  ['within a unit', [], over(Done, 21), [1, 0]],
  ['at the beginning', [], [], [0, 0]],
])('a starter course opens %s', (_, appointments, progress, place) => {
  const classes = classesOf(7, appointments);
  const unit = openingUnit(units, classes, progress);
  expect([unit, openingLesson(units[unit], classes, progress)]).toEqual(place);
});
