import {WE_CHAT_SOCIAL_TYPE, WE_CHAT_TRADE_TYPE} from '@/constants/channel/weChat';
import {PayChannel} from '@/constants/channel/payments';
import {chain} from '@/localization/catalogue';
import {channelModel} from '@/models/payment/channelModel';
import {device} from '@/platform/device';
import {nativeModule, onNativeEvent} from '@/platform/native';
import type {WeChatAnswer} from '@/platform/stand-ins/WeChat';
import {openWallet} from '@/platform/wallet';
import {log} from '@/utils/log';
import {Toast} from '../../kit/toast/Toast';
import type {PayHandler} from './payments';

/** Tells the parent when there is no WeChat to pay with. */
export async function hasWeChat() {
  const isInstalled = await nativeModule('WeChat')?.isInstalled?.();
  if (!isInstalled) Toast.show(chain.pay.weChatNotInstalled);
  return isInstalled === true;
}

export const weChat: PayHandler = {
  // On an iPhone WeChat's own answer always comes.
  isAskedOnReturn: !device.isIos,
  prepare: async (payment, {productId, salesChannelId, payChannel = PayChannel.weiXin, channel}) => {
    if (!(await hasWeChat())) return undefined;
    const bill = await channelModel.fetchProductBills(
      productId,
      salesChannelId,
      payChannel,
      channel,
      WE_CHAT_SOCIAL_TYPE,
      WE_CHAT_TRADE_TYPE,
    );
    const {billId, parameters = {}} = bill.response ?? {};
    const {prepayid: prepayId} = parameters;
    if (!billId || !prepayId) throw new Error('the bill says nothing for WeChat');
    payment.billId = billId;
    return () => {
      const stop = onNativeEvent<WeChatAnswer>('WeChat', 'WeChat_Resp', ({type, errCode}) => {
        if (type === 'PayReq.Resp') payment.answer(errCode === 0);
      });
      payment.addCleanup(stop);
      const order = {
        partnerId: parameters.partnerid ?? '',
        prepayId,
        nonceStr: parameters.noncestr ?? '',
        timeStamp: parameters.timestamp ?? '',
        package: parameters.package ?? '',
        sign: parameters.sign ?? '',
      };
      nativeModule('WeChat')
        ?.pay?.(order)
        .catch(error => log('pay in WeChat', error));
    };
  },
};

export const aliPay: PayHandler = {
  isAskedOnReturn: true,
  isFailureSilent: true,
  prepare: async (payment, {productId, salesChannelId, channel}) => {
    const {response} = await channelModel.fetchProductBills(productId, salesChannelId, PayChannel.edu, channel);
    const {billId, url} = response ?? {};
    if (!billId || !url) throw new Error('the bill names no wallet');
    payment.billId = billId;
    return () =>
      void openWallet(url).catch(error => {
        log('open wallet', error);
        payment.end();
        Toast.show(chain.pay.fail);
      });
  },
};
