import {$api} from '../core/api';
import {Model} from '../core/Model';
import {path} from '../core/request';
import type {ComboSummary, TestInfoRecord} from './testRecords';

/** The review before the final test of a course: the one that was requested last. */
class UpgradeReviewModel extends Model<TestInfoRecord> {
  protected initialState: TestInfoRecord = {};

  getTests = this.request(
    (courseId: number) =>
      $api.get<TestInfoRecord>(path`/courses/${courseId}/reviewTests`, {query: {noCache: 0}, newestOnly: true}),
    (_, {response}) => response,
  );

  saveTest = this.request((courseId: number, testSummary: Partial<ComboSummary>) =>
    $api.post(path`/s/progress/courses/${courseId}/courseReviewTests`, {body: {testSummary}}),
  );
}

export const upgradeReviewModel = new UpgradeReviewModel();
