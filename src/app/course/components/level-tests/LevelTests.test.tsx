import {act, fireEvent, render, renderHook, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {Alert} from '@/app/components/kit/alert/Alert';
import {pageWaits} from '@/app/components/kit/loading/Loading';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {Toast} from '@/app/components/kit/toast/Toast';
import {navigate} from '@/app/navigation/navigate';
import {CourseSeriesId} from '@/constants/courses';
import {TestType} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {userCourseModel} from '@/models/course/userCourseModel';
import {upgradeModel} from '@/models/test/upgradeModel';
import {LevelTests, useHasNoLevelTest} from './LevelTests';

jest.mock('@/app/navigation/navigate');

test('a child is offered the final test once it has finished all lessons of its level', async () => {
  const load = (finishedLessons: number) => {
    const course = {id: 2, seriesId: CourseSeriesId.Base, enabled: true, active: true, totalLessons: 12};
    serve({'GET /progress/courses': [{...course, finishedLessons}]});
    return act(() => userCourseListModel.getCourseList(false));
  };
  const offer = () => screen.queryByText(chain.course.upgradeTestNow);
  await load(11);
  render(<LevelTests courseId={2} suggests="always" />, {wrapper: OverlayHost});
  expect(offer()).toBeNull();
  await load(12);
  fireEvent.click(offer()!);
  const finalTest = expect.objectContaining({courseId: 2, testType: TestType.Upgrade});
  expect(navigate).toHaveBeenCalledWith('TestPage', finalTest);
});

/** The service's ids of general English and of classes at a school, and its statuses of tests. */
const [GENERAL, AT_SCHOOL, TAKEN, NO_TEST] = [1, 15, 1, 3];
const child = {enabled: true, active: true, totalLessons: 12, finishedLessons: 12};
const {upgradeMinLimit, upgradeRestTips} = chain.course;

test.each([
  ['finished its level', 3, {}, {}, `TestPage ${TestType.Upgrade}`],
  ['finished the last level', 12, {}, {}, `TestPage ${TestType.Grade}`],
  ['taken the test', 3, {status: TAKEN}, {}, 'UpgradeTestResultPage'],
  ['taken the test of the last level', 12, {status: TAKEN}, {}, 'GradeTestResultPage'],
  ['taken the test at a school', 3, {status: TAKEN}, {roomTypeId: AT_SCHOOL}, 'ClassGradeTestResultPage'],
  ['too few lessons', 3, {finishedLessons: 1}, {}, upgradeMinLimit({minLimit: 8})],
  ['too few advanced lessons', 3, {finishedLessons: 8}, {isAdvanced: true}, upgradeMinLimit({minLimit: 10})],
  ['three lessons left', 3, {finishedLessons: 9}, {}, upgradeRestTips({rest: 3})],
  ['another level', 3, {enabled: false}, {}, chain.lesson.notStudyingCourse],
])('what a press on the final test gives to a child that has %s', async (...row) => {
  const [, courseId, {status, ...progress}, props, answer] = row as [string, number, {status?: number}, object, string];
  jest.clearAllMocks();
  const alert = jest.spyOn(Alert, 'show').mockImplementation();
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  serve({
    'GET /progress/courses': [{id: courseId, seriesId: GENERAL, ...child, ...progress}],
    'GET /courseTests/summary': {courseTestStatus: status},
  });
  await act(() => userCourseListModel.getCourseList(false));
  await act(() => upgradeModel.getUpgradeTestSummary(courseId));
  render(<LevelTests courseId={courseId} {...props} />);
  fireEvent.click(screen.getByText(/测试$/));
  const pages = jest.mocked(navigate).mock.calls as unknown as [string, {courseId: number; testType?: string}][];
  expect([
    ...alert.mock.calls.map(([{content}]) => content),
    ...toast.mock.calls.map(([text]) => text),
    ...pages.map(([page, {testType = ''}]) => `${page} ${testType}`.trim()),
  ]).toEqual([answer]);
  expect(pages.every(([, params]) => params.courseId === courseId)).toBe(true);
});

test.each([
  [3, TestType.UpgradeReview],
  [12, TestType.GradeReview],
])('a child that learns level %s repeats it before the final test', async (courseId, testType) => {
  jest.clearAllMocks();
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  let enabled = false;
  serve({'GET /progress/courses': () => [{id: courseId, seriesId: GENERAL, ...child, enabled}]});
  await act(() => userCourseListModel.getCourseList(false));
  render(<LevelTests courseId={courseId} />);
  fireEvent.click(screen.getByText(/复习$/));
  expect([toast.mock.calls.length, jest.mocked(navigate).mock.calls]).toEqual([1, []]);
  enabled = true;
  await act(() => userCourseListModel.getCourseList(false));
  fireEvent.click(screen.getByText(/复习$/));
  expect(navigate).toHaveBeenCalledWith('TestPage', expect.objectContaining({courseId, testType}));
});

test('a parent who skips the last lessons of a level gets to its test, and the lessons are finished', async () => {
  jest.clearAllMocks();
  const alert = jest.spyOn(Alert, 'show').mockImplementation();
  let finishedLessons = 9;
  serve({
    'GET /progress/courses': () => [{id: 3, seriesId: GENERAL, ...child, finishedLessons}],
    'GET /courseTests/summary': {},
    'GET /progress/courses/3': () => [{lessonId: 31, status: finishedLessons === 12 ? 'done' : 'book'}],
    'POST /courses/3/skip': () => {
      finishedLessons = 12;
      return {};
    },
  });
  await act(() => userCourseListModel.getCourseList(false));
  render(<LevelTests courseId={3} />);
  const answer = (text: string) =>
    act(async () => alert.mock.lastCall![0].buttons!.find(button => button.text === text)!.onPress!());
  fireEvent.click(screen.getByText(chain.course.upgradeTest));
  await answer(chain.course.startTest);
  await answer(chain.common.confirm);
  expect(jest.mocked(navigate).mock.calls).toEqual([['TestPage', expect.objectContaining({courseId: 3})]]);
  expect(userCourseListModel.state[0].finishedLessons).toBe(12);
  expect(userCourseModel.state[3]).toMatchObject([{status: 'done'}]);
  expect(pageWaits.getState().waits).toEqual([]);
});

test.each([
  ['has one', undefined, false],
  ['has none', NO_TEST, true],
])('a course that %s offers its final test accordingly', async (_, courseTestStatus, hasNone) => {
  serve({'GET /courseTests/summary': {courseTestStatus}});
  await act(() => upgradeModel.getUpgradeTestSummary(3));
  const {container} = render(<LevelTests courseId={3} />);
  expect(container.textContent === '').toBe(hasNone);
  expect(renderHook(() => useHasNoLevelTest(3)).result.current).toBe(hasNone);
});
