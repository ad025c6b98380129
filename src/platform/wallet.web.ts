import {payOutside} from './browser/practiceMoney';
import type {OpenWallet} from './wallet.types';

/** The phone frame's wallet. A new tab may be blocked, since the bill comes some time after the tap. */
export const openWallet: OpenWallet = async url =>
  void payOutside(url.startsWith('weixin:') ? 'weChat' : 'aliPay', url.split('/').at(-1) ?? '');
