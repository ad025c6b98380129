import {renderHook, waitFor} from '@testing-library/react';
import {serve} from '@test/serve';
import {CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {useSubjectLesson} from './useSubjectLesson';

const {ART, MATH, MATH_K12} = APP_IDS;
const {Art, Puzzle, MathK12} = CourseSeriesId;
const ofVersionOne = {level: 1, version: 1};

test.each([
  ['art', ART, Art, 171, 1710],
  ['thinking', MATH, Puzzle, 201, 2010],
  ['school maths', MATH_K12, MathK12, 301, 3010],
])('a lesson that opens from a link can be booked if the service advises it: %s', async (...row) => {
  const [, appId, seriesId, courseId, lessonId] = row;
  serve({
    'GET /s/user': {id: 7, userApps: {[ART]: ofVersionOne, [MATH]: ofVersionOne}},
    'GET /s/progress/courses': [{id: courseId, enabled: true}],
    'GET /s/schedules/available/lessons': {thisMonthLessons: [lessonId]},
    'GET /courses/lessons/*': {id: lessonId, name: '5', chapter: {course: {id: courseId, seriesId}}},
    'GET /s/progress/courses/*/lessons/*': {},
    'GET /studentWorkReview/latest': {},
    'GET /s/graphql': {data: {incomingAppointments: []}},
  });
  const {result} = renderHook(() => useSubjectLesson(appId, {courseId, lessonId}));
  await waitFor(() => expect(result.current.course?.id).toBe(courseId));
  expect(result.current.rules).toMatchObject({canBook: true, hasBookButton: true});
});
