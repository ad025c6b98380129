import {SignedInModel} from '../passport/SignedInModel';
import type {TestSummary, UpgradeSummaryRecord} from './testRecords';

type State = {
  /** Absent until something of the test was answered. */
  testSummary?: TestSummary;
  /** Of exams at the end of a course: one for each combo that is done. */
  testDetails?: UpgradeSummaryRecord['testDetails'];
};

/** How the child stands in the open test. Its home page fills it, and each combo that is saved. */
export class TestSummaryModel extends SignedInModel<State> {
  protected initialState: State = {};

  setSummary(testSummary: State['testSummary']) {
    this.change(state => void Object.assign(state, {testSummary}));
  }

  setDetails(testDetails: State['testDetails']) {
    this.change(state => void Object.assign(state, {testDetails}));
  }
}

export const testSummaryModel = new TestSummaryModel();
