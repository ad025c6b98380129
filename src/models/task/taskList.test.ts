import {setCountryByKey} from '@/constants/countries';
import {CourseId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {TASK_OVERDUE_SECONDS, TaskId, TaskStatus} from '@/constants/tasks';
import {TestType} from '@/constants/tests';
import {setLanguage} from '@/localization/language';
import {device} from '@/platform/device';
import {formatTaskList, formatTaskSubtitle} from './taskList';
import type {StudentTaskRecord, TaskContext} from './taskRecords';

/** A kind of task that appears elsewhere in the app. */
const MICROPHONE_CHECK = 2;

const record = (taskId: number, params?: TaskContext, appId = APP_IDS.ENGLISH): StudentTaskRecord => ({
  id: 1,
  studentId: 2,
  taskId,
  appId,
  task: {taskId, name: '', minBonus: 10, maxBonus: 50, appId},
  progress: 0,
  status: TaskStatus.Doing,
  bonus: 30,
  params,
});
const shown = (...given: Parameters<typeof record>) => formatTaskList([record(...given)])[0];

beforeAll(() => setCountryByKey('CN'));

test.each([
  ['school math in an old app', 0, 'CN', '3.9.9', TaskId.ReviewMathK12, APP_IDS.MATH_K12],
  ['school math in a newer app', 1, 'CN', '4.0.0', TaskId.ReviewMathK12, APP_IDS.MATH_K12],
  ['art outside China', 0, 'US', '4.0.0', TaskId.StudentWorkUploadArt, APP_IDS.ART],
  ['the check of the microphone', 0, 'CN', '4.0.0', MICROPHONE_CHECK, APP_IDS.ENGLISH],
  ['an unknown kind of task', 0, 'CN', '4.0.0', 99, APP_IDS.ENGLISH],
])('%s: %i tasks in the list', (_, count, country, version, taskId, appId) => {
  jest.replaceProperty(device, 'nativeVersion', version);
  setCountryByKey(country);
  expect(formatTaskList([record(taskId, undefined, appId)])).toHaveLength(count);
  setCountryByKey('CN');
  jest.restoreAllMocks();
});

test('coins and times follow the kind of task', () => {
  const times = {beginAt: 1000, endAt: 3000, evaluatedAt: 9000};
  const factsOf = (taskId: TaskId, params: TaskContext) => {
    const {bonus, subtitleParams} = shown(taskId, params)!;
    return [bonus, subtitleParams.timeUnix];
  };
  expect(factsOf(TaskId.UnitTest, times)).toEqual([30, 3000 + TASK_OVERDUE_SECONDS]);
  expect(factsOf(TaskId.StudentWorkReadArt, {evaluatedAt: 9000})).toEqual([50, 9000 + TASK_OVERDUE_SECONDS]);
  expect(factsOf(TaskId.AttendLessonInTime, times)).toEqual([50, 1000]);
  expect(factsOf(TaskId.Review, {})).toEqual([50, undefined]);
});

test('only the last course of a series ends with a grade test', () => {
  const typeOf = (taskId: TaskId, courseId: number) => shown(taskId, {courseId})!.params.testType;
  expect(typeOf(TaskId.LevelChangedTest, CourseId.BaseLevel12)).toBe(TestType.Grade);
  expect(typeOf(TaskId.LevelChangedReview, CourseId.BaseLevel12)).toBe(TestType.GradeReview);
  expect(typeOf(TaskId.LevelChangedTest, CourseId.BaseLevel2)).toBe(TestType.Upgrade);
});

test.each([
  ['en', '{{time}} {{lesson}}', {lessonName: 12}, 'Mar 20 18:30 Lesson 12'],
  ['ja', '{{time}} {{lesson}}', {lessonName: 'May I, $&?'}, '03-20 18:30 May I, $&?'],
  ['en', '{{time}} {{lesson}}', {lessonName: 12, beginAt: undefined}, 'Lesson 12'],
  ['zh', '{{lesson}}{{course}}', {courseId: CourseId.BaseLevel2}, '基础'],
  ['ja', '{{lesson}}{{course}}', {courseId: CourseId.BaseLevel2}, 'General'],
  ['en', 'Review {{course}}', {courseId: CourseId.Starter}, 'Review'],
])('in %s the subtitle %j with %j reads %j', async (language, subtitle, params, text) => {
  await setLanguage(language);
  const beginAt = new Date('2026-03-20T18:30').getTime() / 1000;
  const task = shown(TaskId.AttendLessonInTime, {courseName: '基础', courseNameEn: 'General', beginAt, ...params})!;
  expect(formatTaskSubtitle(task.subtitleParams, subtitle)).toBe(text);
});
