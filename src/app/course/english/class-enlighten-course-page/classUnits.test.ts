import {ScheduleStatus} from '@/constants/roomTypes';
import {classOfLesson, reachedLesson, reachedUnit} from './classUnits';

const {Appointed, Finished, InPlan} = ScheduleStatus;
/** Three units of two lessons: 11 and 12, 21 and 22, 31 and 32. */
const units = [1, 2, 3].map(id => ({id, name: '', lessons: [1, 2].map(place => ({id: id * 10 + place, name: ''}))}));
const entry = (lessonId: number, scheduleStatus: ScheduleStatus, beginAt = 0) => ({
  lessonId,
  scheduleStatus,
  beginAt,
  courseId: 1,
});

test.each([
  ['at the next class', [entry(32, Appointed, 9), entry(22, Appointed, 5), entry(12, Finished)], [1, 1]],
  ['at the finished class that the service lists last', [entry(22, Finished, 5), entry(12, Finished, 3)], [0, 1]],
  ['at the beginning while nothing is fixed', [entry(32, InPlan)], [0, 0]],
])('a school class stands %s', (_, schedule, place) => {
  const unit = reachedUnit(units, schedule);
  expect([unit, reachedLesson(units[unit].lessons, schedule)]).toEqual(place);
});

test.each([
  ['the next one', [entry(11, Finished, 3), entry(12, Appointed, 4), entry(11, Appointed, 5)], 5],
  ['the finished one', [entry(11, Finished, 3), entry(12, Appointed, 4)], 3],
  ['none of another lesson', [entry(11, InPlan, 3), entry(12, Appointed, 4)], undefined],
])('the class that a lesson shows: %s', (_, schedule, beginAt) =>
  expect(classOfLesson(schedule, 11)?.beginAt).toBe(beginAt),
);
