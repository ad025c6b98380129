import {APP_IDS} from '@/constants/subjects';
import * as transport from '@/models/core/transport';
import {activityCourseModel} from './activityCourseModel';
import {newActivityCourseModel} from './newActivityCourseModel';

const WEEK = 7 * 24 * 3600_000;
const now = Date.now();
const running = {beginTime: now - 4 * WEEK - 1000, endTime: now + WEEK};
const lessons = [1, 2, 3, 4].map(id => ({id, name: `${id}`}));

/** The service and the static host; only product 7 was bought. */
function serve(file: object) {
  jest.spyOn(transport, 'exchange').mockImplementation(async ({url, query}) => {
    const replies: [RegExp, unknown][] = [
      [/data\.json/, file],
      [/products\/left/, {total: Number(query?.ids === 7)}],
      [/available\/lessons/, {thisMonthLessons: [2, 3], weekLessons: [[4]]}],
      [/progress\/courses|seats/, []],
      [/courses\/\d+/, {id: 20, name: 'Summer', chapters: [{id: 1, name: '', lessons}]}],
    ];
    return {kind: 'reply', status: 200, body: replies.find(([part]) => part.test(url))?.[1]};
  });
}

/** The ids that a child of course 10 is offered. */
const offered = (model: typeof activityCourseModel | typeof newActivityCourseModel) =>
  model.state[10]?.lessons.map(({id}) => id);

beforeEach(() => {
  activityCourseModel.resetWithStore();
  activityCourseModel.getActivityCourse.clearCache();
  newActivityCourseModel.resetWithStore();
  newActivityCourseModel.getActivityCourse.clearCache();
});

const summer = {...running, productId: 7, course: {10: {courseId: 20, lessonIds: [4, 3, 1]}}};

test.each([
  ['the lessons that are its turn', [{...summer, productId: 8, course: {}}, summer], [3, 4]],
  ['nothing of another course', [{...summer, course: {11: {courseId: 20, lessonIds: [3]}}}], []],
  ['nothing once it is over', [{...summer, endTime: now - 1}], undefined],
  ['nothing that was not bought', [{...summer, productId: 8}], undefined],
])('a child is offered in summer: %s', async (_, thinkingList, ids) => {
  serve({thinkingList, artList: [summer]});
  await activityCourseModel.getActivityData(APP_IDS.MATH, 10);
  expect(offered(activityCourseModel)).toEqual(ids);
});

test.each([
  ['LessonLoop', [2]],
  ['All', [1, 2, 3]],
])('an art activity of type %s offers its lessons of the week', async (type, ids) => {
  serve({art: [{...running, type, course: {10: {productId: 7, courseId: 20, lessonIds: [1, 2, 3]}}}]});
  await newActivityCourseModel.getActivityData(APP_IDS.ART, 10);
  expect(offered(newActivityCourseModel)).toEqual(ids);
});
