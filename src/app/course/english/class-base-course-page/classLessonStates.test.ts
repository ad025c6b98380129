import {LessonStatus} from '@/constants/lessons';
import {ScheduleStatus} from '@/constants/roomTypes';
import {classLessonStates} from './classLessonStates';

const {Appointed, Finished, Canceled, InPlan} = ScheduleStatus;

test('the first booked or finished class of a lesson decides the lesson’s status', () => {
  const schedule = Object.freeze([
    {lessonId: 1, courseId: 7, beginAt: 40, scheduleStatus: Appointed},
    {lessonId: 1, courseId: 7, beginAt: 10, scheduleStatus: Finished},
    {lessonId: 2, courseId: 7, beginAt: 20, scheduleStatus: Appointed},
    {lessonId: 2, courseId: 7, beginAt: 30, scheduleStatus: Finished},
    {lessonId: 3, courseId: 7, beginAt: 5, scheduleStatus: Canceled},
    {lessonId: 3, courseId: 7, beginAt: 50, scheduleStatus: InPlan},
    {lessonId: 4, courseId: 8, beginAt: 1, scheduleStatus: Finished},
  ]);
  expect(classLessonStates(schedule, 7)).toEqual([
    {lessonId: 1, status: LessonStatus.Done},
    {lessonId: 2, status: LessonStatus.Booked},
  ]);
});
