import {APP_IDS} from '@/constants/subjects';
import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

/** A family that has none gets an empty one, or nothing. */
type ShareCode = {shareCode?: string};

/** The codes by which the service knows whom a friend comes from. */
class InvitePosterModel extends SignedInModel<{inviteCode: string; billCode: string}> {
  protected initialState = {inviteCode: '', billCode: ''};

  fetchInviteShareCode = this.request(
    (appId: APP_IDS = APP_IDS.ALL) => $api.get<ShareCode>('/s/events/invitePoster/share', {query: {appId}}),
    (state, {response}) => {
      state.inviteCode = response.shareCode ?? '';
    },
  );
  /** That of the last purchase. */
  fetchBillShareCode = this.request(
    () => $api.get<ShareCode>('/s/events/billingProduct/shareCode'),
    (state, {response}) => {
      state.billCode = response.shareCode ?? '';
    },
  );
  /** Asks for the reward of the first share; it is given with the status "ok". */
  getFirstShare = this.request((shareCode: string) =>
    $api.post<{status?: string}>('/s/events/billingProduct/firstShare/public', {body: {shareCode}}),
  );
}

export const invitePosterModel = new InvitePosterModel();
