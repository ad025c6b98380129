import type {AppointmentRecord} from '../appointment/appointmentRecords';
import {campLessonOfClass} from './campRules';

const lesson = {id: 7, name: 'At sea', books: [{id: 70, name: 'At sea'}]};
const booked = {id: 1, beginAt: 1000, endAt: 2000, lesson, course: {id: 4, name: 'Camp'}} as AppointmentRecord;

test('a booked class of a camp leads to its lesson and its book, unless the service has lost one', () => {
  const camp = {id: 7, name: 'At sea', courseId: 4, beginAt: 1000, endAt: 2000, bookId: 70};
  expect(campLessonOfClass(booked)).toEqual([camp]);
  expect(campLessonOfClass({...booked, course: undefined})).toEqual([]);
  expect(campLessonOfClass({...booked, lesson: undefined})).toEqual([]);
});
