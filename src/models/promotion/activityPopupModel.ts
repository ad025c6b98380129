import {$staticApi} from '../core/api';
import {Model} from '../core/Model';
import type {PopupActivityRecord} from './promotionRecords';

const CACHED_MS = 60 * 60_000;

/** The pop-ups and extra banners that the static host describes. */
class ActivityPopupModel extends Model<readonly PopupActivityRecord[]> {
  protected initialState: readonly PopupActivityRecord[] = [];

  getActivityPopup = this.request(
    () =>
      $staticApi.list<PopupActivityRecord>('/app/parent/popup-activity/data.json', {
        // The fixed parameter is part of the file's address.
        query: {a: 7},
        throttle: {duration: CACHED_MS},
      }),
    (_, {response}) => response,
  );
}

export const activityPopupModel = new ActivityPopupModel();
