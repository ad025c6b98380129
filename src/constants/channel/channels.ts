import {PROMOTION_ACTIVITY_CHANNELS} from '../promotions';

/** Where the app was installed from. */
export const CHANNEL_NAMES = {universal: 'tarvo', huawei: 'huawei', vivo: 'vivo'} as const;
export type ChannelName = (typeof CHANNEL_NAMES)[keyof typeof CHANNEL_NAMES];

type ChannelRecord = {
  /** The store's name in texts. */
  title: string;
  /** What the service calls the store's accounts. */
  socialTypeKey: string;
  /** Which promotions are meant for the store. */
  apiChannel: number;
};

export const CHANNEL_MAP: Record<ChannelName, ChannelRecord> = {
  tarvo: {title: '', socialTypeKey: '', apiChannel: PROMOTION_ACTIVITY_CHANNELS.other},
  huawei: {title: '华为', socialTypeKey: 'huawei-tarvo', apiChannel: PROMOTION_ACTIVITY_CHANNELS.hw},
  vivo: {title: 'Vivo', socialTypeKey: 'vivo-tarvo', apiChannel: PROMOTION_ACTIVITY_CHANNELS.vi},
};
