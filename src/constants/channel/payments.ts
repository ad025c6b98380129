import type {EventName} from '@/utils/events';

/** How a page that sells lessons wants to be paid. */
export const PayChannel = {
  none: 'none',
  weiXin: 'weixin',
  aliPay: 'alipay',
  subjectWeiXin: 'subject_weixin',
  tarvoWeiXin: 'tarvo_weixin',
  hkWeiXin: 'hk_weixin',
  edu: 'edu',
  xmWeiXin: 'xm_weixin',
} as const;

/** What a page that sells lessons asks the app for. */
export const POST_MESSAGE_TYPE = {
  login: 'login',
  freeBuy: 'freeClassBuy',
  trialBuy: 'nineClassBuy',
  annualBuy: 'hwClassBuy',
  startBuy: 'startBuy',
  payStart: 'payStart',
  payService: 'payService',
  paySuccess: 'paySuccess',
  payFail: 'payFail',
  pageInfo: 'pageInfo',
  showPoster: 'showPoster',
  shareUrl: 'shareUrl',
} as const;

/** What a purchase is made of; pages may leave out anything. */
export type PayOrder = {
  productId?: number;
  /** A `PayChannel`. Without one the phone's own store takes the payment. */
  payChannel?: string;
  salesChannelId?: number;
  channel?: string;
  campaignId?: number;
  appId?: number;
  poster?: number;
};

export type PayPageMessage = {type?: string; data?: PayOrder & Record<string, unknown>};

/** A page wants to be paid: carries its message as it came. */
export const CHANNEL_PAY_EVENT: EventName<PayPageMessage> = 'channelPayEvent';
