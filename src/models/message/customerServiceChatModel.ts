import {S_API_ROOT} from '@/constants/config';
import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import {tokenModel} from '../passport/tokenModel';

/** The family's talk with customer service. */
class CustomerServiceChatModel extends SignedInModel<{unread: number}> {
  protected initialState = {unread: 0};

  fetchCustomerServiceChatUnread = this.request(
    () =>
      $api.post<{unread: number}>(`${S_API_ROOT}/api/channels/unreadCount`, {
        needs: ['unread'],
        body: {token: tokenModel.state.access_token},
      }),
    (state, {response}) => {
      state.unread = response.unread;
    },
  );
}

export const customerServiceChatModel = new CustomerServiceChatModel();
