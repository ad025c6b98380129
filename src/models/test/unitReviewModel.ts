import {$api} from '../core/api';
import {Model} from '../core/Model';
import {path} from '../core/request';
import type {ComboSummary, TestInfoRecord} from './testRecords';

/** The review of a unit: the test that was requested last. */
class UnitReviewModel extends Model<TestInfoRecord> {
  protected initialState: TestInfoRecord = {};

  getTests = this.request(
    (lessonId: number) =>
      $api.get<TestInfoRecord>(path`/courses/lessons/${lessonId}/reviewTests`, {query: {noCache: 0}, newestOnly: true}),
    (_, {response}) => response,
  );

  saveTest = this.request((courseId: number, lessonId: number, testSummary: Partial<ComboSummary>) =>
    $api.post(path`/s/progress/courses/${courseId}/lessons/${lessonId}/reviewTests`, {body: {testSummary}}),
  );
}

export const unitReviewModel = new UnitReviewModel();
