import type {Sandbox} from '../../../sandbox/createSandbox.ts';
import {LESSON_LISTS} from '../../ids.ts';
import type {Needs} from '../screens.ts';

const minuet = {bookId: 6102, scoreId: 6213};

const pianoClass = ({world}: Sandbox, childId: number) =>
  world.school.bookings.incoming(childId).find(({slot}) => slot.lesson.chapter.course.id === 351)!;
const forClass = (params: object) => ({
  isOnlyInChina: true,
  params: (sandbox: Sandbox, childId: number) => ({...params, appointmentId: pianoClass(sandbox, childId).id}),
});

export const needs: Needs = {
  'LessonListPage, piano': {isOnlyInChina: true, params: LESSON_LISTS.piano},
  PianoAppointmentPage: {isOnlyInChina: true, params: {courseId: 351}},
  AddScorePage: forClass({}),
  SearchScorePage: forClass({}),
  BookDetailPage: forClass({id: minuet.bookId}),
  'BookDetailPage, to read': {isOnlyInChina: true, params: {id: minuet.bookId}},
  ScoreDetailPage: forClass(minuet),
  'ScoreDetailPage, to read': {isOnlyInChina: true, params: {bookId: 6104, scoreId: 6220}},
};
