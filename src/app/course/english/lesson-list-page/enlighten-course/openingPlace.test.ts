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
const withStatus = (status: LessonStatus, ...ids: number[]) => ids.map(lessonId => ({lessonId, status}));

test.each<[string, AppointmentRecord[], LessonProgressRecord[], [unit: number, lesson: number]]>([
  ['at the next class', [booked(13, 5), booked(32, 4)], withStatus(Reset, 11), [2, 1]],
  ['at the lesson to learn again, if the booked class is in no unit', [booked(99)], withStatus(Reset, 22), [1, 1]],
  ['at the lesson to learn again', [], [...withStatus(Done, 11, 12, 13), ...withStatus(Reset, 12)], [0, 2]],
  ['after the last finished unit', [], withStatus(Skipped, 11, 12, 13), [1, 0]],
  ['at the end of the last unit', [], withStatus(Done, 31, 32, 33), [2, 2]],
  ['at the last finished lesson, if its unit is not over', [], withStatus(Done, 21), [1, 0]],
  ['at the beginning', [], [], [0, 0]],
])('a starter course opens %s', (_, appointments, progress, place) => {
  const classes = classesOf(7, appointments);
  const unit = openingUnit(units, classes, progress);
  expect([unit, openingLesson(units[unit], classes, progress)]).toEqual(place);
});
