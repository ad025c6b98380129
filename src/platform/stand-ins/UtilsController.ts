import {phoneFacts} from '../phoneFrame';

export const UtilsController = {
  getAppChannel: async () => phoneFacts().channel ?? 'tarvo',
};
