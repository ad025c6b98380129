import {serve} from '@test/serve';
import {APP_IDS} from '@/constants/subjects';
import {activityCourseModel} from './activityCourseModel';
import {newActivityCourseModel} from './newActivityCourseModel';

const WEEK = 7 * 24 * 3600_000;
const OWNED_PRODUCT = 7;
/** The course that the child is learning, and the one whose lessons the activities offer. */
const COURSE = 10;
const OFFERED_COURSE = 20;
const now = Date.now();
const running = {beginTime: now - 4 * WEEK - 1000, endTime: now + WEEK};
const lessons = [1, 2, 3, 4].map(id => ({id, name: `${id}`}));

/** The service, and the file in which the activities stand. */
const serveActivities = (file: object) =>
  serve({
    'GET /data.json': file,
    'GET /products/left': ({query}) => ({total: Number(query.ids === OWNED_PRODUCT)}),
    'GET /available/lessons': {thisMonthLessons: [2, 3], weekLessons: [[4]]},
    'GET /progress/courses/*': [],
    'GET /seats': [],
    'GET /courses/*': {id: OFFERED_COURSE, name: 'Summer', chapters: [{id: 1, name: '', lessons}]},
  });

/** The ids of the lessons that the child is offered. */
const offered = (model: typeof activityCourseModel | typeof newActivityCourseModel) =>
  model.state[COURSE]?.lessons.map(({id}) => id);

beforeEach(() => {
  activityCourseModel.resetWithStore();
  activityCourseModel.getActivityCourse.clearCache();
  newActivityCourseModel.resetWithStore();
  newActivityCourseModel.getActivityCourse.clearCache();
});

const summer = {
  ...running,
  productId: OWNED_PRODUCT,
  course: {[COURSE]: {courseId: OFFERED_COURSE, lessonIds: [4, 3, 1]}},
};

test.each([
  ['the recommended lessons of the summer course', [{...summer, productId: 8, course: {}}, summer], [3, 4]],
  ['nothing for another course', [{...summer, course: {11: {courseId: OFFERED_COURSE, lessonIds: [3]}}}], []],
  ['nothing once it is over', [{...summer, endTime: now - 1}], undefined],
  ['nothing that was not bought', [{...summer, productId: 8}], undefined],
])('a child is offered in summer: %s', async (_, thinkingList, ids) => {
  serveActivities({thinkingList, artList: [summer]});
  await activityCourseModel.getActivityData(APP_IDS.MATH, COURSE);
  expect(offered(activityCourseModel)).toEqual(ids);
});

test.each([
  ['LessonLoop', [2]],
  ['All', [1, 2, 3]],
])('in its fifth week, an art activity of type %s offers the lessons %j', async (type, ids) => {
  serveActivities({
    art: [
      {
        ...running,
        type,
        course: {[COURSE]: {productId: OWNED_PRODUCT, courseId: OFFERED_COURSE, lessonIds: [1, 2, 3]}},
      },
    ],
  });
  await newActivityCourseModel.getActivityData(APP_IDS.ART, COURSE);
  expect(offered(newActivityCourseModel)).toEqual(ids);
});
