import {$api} from '../core/api';
import {Model} from '../core/Model';

/** The English levels that have a meaning of their own. */
export enum PlacementLevel {
  Starter = -1,
  NotSuitable = 0,
  Basic = 1,
}

/** The English level that a test has found, or that a parent has chosen without one. */
class PlacementResultModel extends Model<object> {
  protected initialState = {};

  /** Refused with "final.level.already.finished" for a child that has a level. */
  uploadResult = this.request((level: number) => $api.post('/s/placement', {body: {level}}));
  getResult = this.request(() => $api.get<{level?: number}>('/s/placement'));
}

export const placementResultModel = new PlacementResultModel();
