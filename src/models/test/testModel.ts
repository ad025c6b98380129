import {IS_DEV} from '@/constants/config';
import type {APP_IDS} from '@/constants/subjects';
import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';
import type {ComboAnswers, ComboSummary, TestInfoRecord, TestRecord} from './testRecords';

const CACHED_MS = 5 * 60_000;

/** The tests of one lesson: what was asked for last, so a page picks the answers of its own lesson. */
class TestModel extends SignedInModel<{testInfo: TestInfoRecord; testRecords: readonly TestRecord[]}> {
  protected initialState = {testInfo: {}, testRecords: []};

  getTests = this.request(
    (lessonId: number, preClass: boolean = false, throttle: boolean = false) =>
      $api.get<TestInfoRecord>(path`/courses/lessons/${lessonId}/tests`, {
        query: {filterBy: preClass ? 'preClass' : 'postClass', noCache: Number(IS_DEV)},
        throttle: {duration: CACHED_MS, enable: throttle},
        newestOnly: true,
      }),
    (state, {response}) => {
      state.testInfo = response;
    },
  );

  /** The last answers that were given before the class. */
  getPreTestRecord = this.request(
    (courseId: number, lessonId: number) =>
      $api.list<TestRecord>(path`/s/progress/courses/${courseId}/lessons/${lessonId}/preTests/last`, {
        takes: 'nothing',
        newestOnly: true,
      }),
    (state, {response}) => {
      state.testRecords = response;
    },
  );
  getTestRecord = this.request(
    (courseId: number, lessonId: number) =>
      $api.list<TestRecord>(path`/s/progress/courses/${courseId}/lessons/${lessonId}/tests/last`, {
        takes: 'nothing',
        newestOnly: true,
      }),
    (state, {response}) => {
      state.testRecords = response;
    },
  );

  /** Saves one finished combo. `lessonIds` are to be learned again, of `testLessonIds` only the exercises. */
  saveTest = this.request(
    (
      courseId: number,
      lessonId: number,
      testSummary: Partial<ComboSummary>,
      tests: ComboAnswers,
      lessonIds?: readonly number[],
      testLessonIds?: readonly number[],
      appId?: APP_IDS,
    ) =>
      $api.post(path`/s/progress/courses/${courseId}/lessons/${lessonId}/tests`, {
        body: {testSummary, tests, lessonIds, testLessonIds, appId},
      }),
  );
  savePreviewTest = this.request(
    (courseId: number, lessonId: number, testSummary: Partial<ComboSummary>, tests: ComboAnswers, appId?: APP_IDS) =>
      $api.post(path`/s/progress/courses/${courseId}/lessons/${lessonId}/preTests`, {
        body: {testSummary, tests, appId},
      }),
  );

  /** The test of the unit can be taken from the start again. */
  retest = this.request((courseId: number, lessonId: number) =>
    $api.post(path`/s/progress/courses/${courseId}/lessons/${lessonId}/retests`),
  );
  /** The test of the course can be taken from the start again. */
  resetUpgradeTest = this.request((courseId: number) =>
    $api.post(path`/s/progress/courses/${courseId}/courseTests/reset`),
  );
}

export const testModel = new TestModel();
