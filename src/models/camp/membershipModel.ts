import type {APP_IDS} from '@/constants/subjects';
import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

/** Until when a child may read. Times are in unix seconds; 0 or none where there was no such membership. */
export type MembershipRecord = {
  /** 1 while the membership is frozen. */
  status?: number;
  /** When the service replied. */
  serverTime?: number;
  expiredAt?: number;
  trialExpiredAt?: number;
};

/** The child's memberships by subject, for each subject that a screen has asked for. */
class MembershipModel extends SignedInModel<Record<number, MembershipRecord | undefined>> {
  protected initialState: Record<number, MembershipRecord | undefined> = {};

  getMembership = this.request(
    (appId: APP_IDS) => $api.get<MembershipRecord>('/s/memberships', {query: {appId}}),
    (state, {response}, appId) => {
      state[appId] = response;
    },
  );
}

export const membershipModel = new MembershipModel();
