import type {CampStatus, CampType} from '@/constants/camps';
import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

/** A reading camp of the child. Times are in unix seconds. */
export type CampRecord = {
  id: number;
  type: CampType;
  status: CampStatus;
  courseId: number;
  beginAt: number;
  endAt: number;
};

/** The reading camps that the child takes part in, past and future ones too. */
class CampModal extends SignedInModel<readonly CampRecord[]> {
  protected initialState: readonly CampRecord[] = [];

  fetchMyCamps = this.request(
    () => $api.get<{result?: readonly CampRecord[]}>('/s/camps/my'),
    (state, {response}) => response.result ?? state,
  );
}

export const campModal = new CampModal();
