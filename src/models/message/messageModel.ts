import {APP_ID} from '@/constants/config';
import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

export const SYSTEM_MESSAGE_TYPE = 3;
export const WELFARE_MESSAGE_TYPE = 4;

type Notices = {unread: number};
const LISTS: Record<number, 'system' | 'welfare' | undefined> = {
  [SYSTEM_MESSAGE_TYPE]: 'system',
  [WELFARE_MESSAGE_TYPE]: 'welfare',
};

/** What the service has told the parent. */
class MessageModel extends SignedInModel<{system: Notices; welfare: Notices}> {
  protected initialState = {system: {unread: 0}, welfare: {unread: 0}};

  fetchMessageSummary = this.request(
    (appId: number = APP_ID) =>
      $api.get<{targets?: {target: number; unread: number}[]}>('/s/messages/summary', {query: {appId}}),
    (state, {response}) => {
      for (const {target, unread} of response.targets ?? []) {
        const list = LISTS[target];
        if (list) state[list].unread = unread;
      }
    },
  );
}

export const messageModel = new MessageModel();
