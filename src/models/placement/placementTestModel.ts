import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';
import type {ComboTest} from '../test/testRecords';

type PlacementStep = {
  /** Questions that are asked together. Some sets begin with a word of praise, which their flag tells. */
  next?: {id: number; flag?: string; tests: ComboTest};
  /** The level that was found; nothing more is asked then. */
  suggestion?: {level?: number};
};

/** The English test that follows the child's answers. */
class PlacementTestModel extends SignedInModel<PlacementStep> {
  protected initialState = {};

  /** What follows a finished set. The test begins after set 0. */
  getTests = this.request(
    (setId: number, allCorrect: 0 | 1 = 0) =>
      $api.get<PlacementStep>(path`/courses/international/survey/${setId}`, {query: {allCorrect, noCache: 0}}),
    (_, {response}) => response,
  );
}

export const placementTestModel = new PlacementTestModel();
