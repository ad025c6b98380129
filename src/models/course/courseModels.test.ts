import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {CourseSeriesId} from '@/constants/courses';
import {LessonStatus} from '@/constants/lessons';
import {APP_IDS} from '@/constants/subjects';
import * as transport from '../core/transport';
import {courseListModel} from './courseListModel';
import {courseModel} from './courseModel';
import {getLessons} from './courseRules';
import {freeSeatsDay, remainSeatModel} from './remainSeatModel';
import {userCourseModel} from './userCourseModel';

const exchange = jest.spyOn(transport, 'exchange');
const answer = (body: unknown) => exchange.mockResolvedValue({kind: 'reply', status: 200, body});

test('subjects without a business type share one reply, and each keeps its own series', async () => {
  const {Base, Eloquence, Art} = CourseSeriesId;
  answer([Base, Eloquence, Base, Art].map((seriesId, id) => ({id, seriesId})));
  await courseListModel.getCourseList(APP_IDS.ENGLISH);
  await courseListModel.getCourseList(APP_IDS.ELOQUENCE);
  await courseListModel.getCourseList(APP_IDS.ALL);
  expect(exchange).toHaveBeenCalledTimes(1);
  const ids = Object.entries(courseListModel.state).map(([appId, courses]) => [+appId, courses?.map(({id}) => id)]);
  expect(ids).toEqual([
    [APP_IDS.ENGLISH, [0, 2]],
    [APP_IDS.ELOQUENCE, [1]],
  ]);
});

test('free seats are those of today, or of tomorrow if they were requested after 20:30', async () => {
  const day = (lessonId: number) => freeSeatsDay(remainSeatModel.state[lessonId]);
  jest.useFakeTimers({now: new Date(2026, 2, 5, 20, 30), doNotFake: ['queueMicrotask', 'nextTick']});
  answer([{lessonId: 12, remainSeat: 3}]);
  await remainSeatModel.getSeats({lessonIds: [12, 13], businessEntityId: BUSINESS_ENTITY_IDS.t_arvo});
  expect([day(12), day(13), day(14)]).toEqual(['today', undefined, undefined]);

  jest.setSystemTime(new Date(2026, 2, 5, 20, 30, 1));
  await remainSeatModel.getSeats({lessonIds: [12], businessEntityId: BUSINESS_ENTITY_IDS.t_arvo});
  expect(day(12)).toBe('tomorrow');
  jest.setSystemTime(new Date(2026, 2, 6, 8));
  expect(day(12)).toBe('today');
  jest.setSystemTime(new Date(2026, 2, 7, 8));
  expect(day(12)).toBeUndefined();
});

test('a unit that is still being written has no lessons', async () => {
  answer({id: 7, chapters: [{id: 1, name: '', lessons: null}]});
  const {response} = await courseModel.getCourse(7);
  expect([getLessons(response), getLessons(courseModel.state[7])]).toEqual([[], []]);
});

test('a new status shows at once where the course is known', async () => {
  answer([{lessonId: 1}, {lessonId: 2, status: LessonStatus.Book}]);
  await userCourseModel.course(7);
  userCourseModel.updateStatus({courseId: 7, lessonId: 2, status: LessonStatus.Booked});
  userCourseModel.updateStatus({courseId: 8, lessonId: 2, status: LessonStatus.Booked});
  expect(userCourseModel.state).toEqual({7: [{lessonId: 1}, {lessonId: 2, status: LessonStatus.Booked}]});
});
