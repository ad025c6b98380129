import {CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import type {AppointmentRecord} from '../appointment/appointmentRecords';
import {campLessonOfClass} from './campRules';

const lesson = {id: 7, name: 'At sea', books: [{id: 70, name: 'At sea'}]};
const course = {id: 4, name: '阅读营', nameEn: 'Camp', seriesId: CourseSeriesId.ReadTrainingCamp};
const booked: AppointmentRecord = {
  ...{scheduleId: 2, schoolId: 3, businessEntityId: 12},
  ...{id: 1, roomId: 9, status: 1, appId: APP_IDS.READ_TRAINING_CAMP, beginAt: 1000, endAt: 2000},
  ...{lesson, course},
};

test('a booked class of a camp leads to its lesson and its book, unless the service has lost one', () => {
  const camp = {id: 7, name: 'At sea', courseId: 4, beginAt: 1000, endAt: 2000, bookId: 70};
  expect(campLessonOfClass(booked)).toEqual([camp]);
  expect(campLessonOfClass({...booked, course: undefined})).toEqual([]);
  expect(campLessonOfClass({...booked, lesson: undefined})).toEqual([]);
});
