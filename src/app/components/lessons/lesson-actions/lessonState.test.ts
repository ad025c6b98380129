import {renderHook} from '@testing-library/react';
import {serve} from '@test/serve';
import {setCountryByKey} from '@/constants/countries';
import {LessonStatus, LessonType} from '@/constants/lessons';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import {userCourseModel} from '@/models/course/userCourseModel';
import {useBookedClass, useLessonState, useLessonStates, type LessonInfo} from './lessonState';

const COURSE = 1;
const [DONE, RESET, BOOKED, NEW] = [2, 3, 4, 5];
/** The service's id of a room for four children. */
const FOUR_SEATS = 2;

test.each<[string, Partial<LessonInfo>, boolean]>([
  ['a new one', {}, true],
  ['a finished one', {lessonId: DONE}, false],
  ['one that the list knows as finished', {knownStatus: LessonStatus.Done}, false],
  [
    'one to be learned again, which the list knows as finished',
    {lessonId: RESET, knownStatus: LessonStatus.Done},
    true,
  ],
  ['one with a booked class', {lessonId: BOOKED}, false],
  ['its live class, which is booked apart', {lessonId: BOOKED, lessonType: LessonType.LiveCourse}, true],
  ['one that is closed', {isClosed: true}, false],
])('which lessons can be booked: %s', async (_, changes, canBook) => {
  setCountryByKey('CN');
  serve({
    'GET /s/progress/courses/*': [
      {lessonId: DONE, status: 'done'},
      {lessonId: RESET, status: 'reset'},
    ],
    'GET /s/graphql': {data: {incomingAppointments: [{lesson: {id: BOOKED}, roomTypeV2: {id: FOUR_SEATS}}]}},
  });
  await Promise.all([userCourseModel.course(COURSE), appointmentModel.getAppointment()]);
  const lesson = {courseId: COURSE, lessonId: NEW, ...changes};
  const {result} = renderHook(() => [useLessonState(lesson), useLessonStates()(lesson)]);
  expect(result.current.map(state => state.canBook)).toEqual([canBook, canBook]);
  expect(renderHook(() => useBookedClass(lesson.lessonId)).result.current !== undefined).toBe(
    lesson.lessonId === BOOKED,
  );
});
