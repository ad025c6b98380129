import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {Alert} from '@/app/components/kit/alert/Alert';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {Toast} from '@/app/components/kit/toast/Toast';
import {navigate} from '@/app/navigation/navigate';
import {CourseSeriesId} from '@/constants/courses';
import {TestType} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {upgradeModel} from '@/models/test/upgradeModel';
import {LevelTests} from './LevelTests';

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

/** The service's ids of general English and of classes at a school, and its status of a test that was taken. */
const [GENERAL, AT_SCHOOL, TAKEN] = [1, 15, 1];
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
