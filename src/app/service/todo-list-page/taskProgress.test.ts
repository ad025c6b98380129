import {APP_IDS} from '@/constants/subjects';
import {TaskId, TaskStatus} from '@/constants/tasks';
import {TestType} from '@/constants/tests';
import type {TaskItem} from '@/models/task/taskRecords';
import {isTestOver, taskProgress} from './taskProgress';

const task = (params: Partial<TaskItem['params']>): TaskItem => ({
  ...{id: 1, studentId: 2, taskId: TaskId.Review, status: TaskStatus.Doing, progress: 10, bonus: 50},
  ...{title: 'task.practiceTitle', subtitle: 'task.practiceSubtitle', opens: 'TestPage'},
  subtitleParams: {lesson: ''},
  params: {appId: APP_IDS.ENGLISH, ...params},
});

const known = {
  lessons: {
    5: {
      preTestSummary: {progress: 60},
      testSummary: {progress: 100},
      reviewTestSummary: {progress: 1},
      reviewTestProgress: 30,
    },
    6: {testSummary: {progress: 0}},
  },
  courses: {2: {summary: {progress: 40}, reviewSummary: {progress: 100}}},
};

test.each([
  ['a preview', {lessonId: 5, courseId: 2, testType: TestType.Preview}, 60, false],
  ['an exercise', {lessonId: 5, testType: TestType.Normal}, 100, true],
  ['the review of a unit', {lessonId: 5, testType: TestType.UnitReview}, 30, false],
  ['a test that was begun anew', {lessonId: 6, testType: TestType.Normal}, 10, false],
  ['a final test', {courseId: 2, testType: TestType.Upgrade}, 40, false],
  ['the review of the last course', {courseId: 2, testType: TestType.GradeReview}, 100, true],
  ['a lesson nobody has looked at', {lessonId: 7, testType: TestType.Normal}, 10, false],
  ['a task without a test', {lessonId: 5}, 10, false],
])('the progress ring of %s', (_, params, progress, isOver) => {
  expect([taskProgress(task(params), known), isTestOver(task(params), known)]).toEqual([progress, isOver]);
});
