import {VIVO_APP_ID, VIVO_APP_KEY} from '../partners';
import {PROMOTION_ACTIVITY_CHANNELS} from '../promotions';

/** Where the app was installed from. */
export const CHANNEL_NAMES = {universal: 'tarvo', huawei: 'huawei', vivo: 'vivo'} as const;
export type ChannelName = (typeof CHANNEL_NAMES)[keyof typeof CHANNEL_NAMES];

type ChannelRecord = {
  /** The store's name in texts. */
  title: string;
  /** What a bill says when the store takes the payment. */
  payKey: string;
  /** The store among the service's sales channels. */
  cid?: string;
  /** What the service calls the store's accounts. */
  socialTypeKey: string;
  /** Which promotions are meant for the store. */
  apiChannel: number;
  /** How the store knows this app, and the key for payments in it. */
  appId?: string;
  appKey?: string;
};

export const CHANNEL_MAP: Record<ChannelName, ChannelRecord> = {
  tarvo: {title: '', payKey: '', socialTypeKey: '', apiChannel: PROMOTION_ACTIVITY_CHANNELS.other},
  huawei: {
    title: '华为',
    payKey: 'huawei',
    cid: '18473',
    socialTypeKey: 'huawei-tarvo',
    apiChannel: PROMOTION_ACTIVITY_CHANNELS.hw,
  },
  vivo: {
    title: 'Vivo',
    payKey: 'vivo',
    cid: '18683',
    socialTypeKey: 'vivo-tarvo',
    apiChannel: PROMOTION_ACTIVITY_CHANNELS.vi,
    appId: VIVO_APP_ID,
    appKey: VIVO_APP_KEY,
  },
};
