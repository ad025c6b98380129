import {act, renderHook} from '@testing-library/react';
import {serve} from '@test/serve';
import {CHANNEL_PAY_EVENT} from '@/constants/channel/payments';
import {chain} from '@/localization/catalogue';
import {device} from '@/platform/device';
import {WeChat} from '@/platform/stand-ins/WeChat';
import * as wallet from '@/platform/wallet';
import {emitEvent} from '@/utils/events';
import {Toast} from '../../kit/toast/Toast';
import {usePayHandlers} from './usePayHandlers';

const mockStore = {
  connect: async () => undefined,
  onPurchase: () => () => undefined,
  onError: () => () => undefined,
  unfinished: async () => [],
  requestPurchase: jest.fn(),
};
jest.mock('@/platform/appStore', () => ({
  get appStore() {
    return mockStore;
  },
}));

afterEach(() => Object.assign(device, {isIos: false}));

/** What a shop's page calls the ways to pay. */
const [STORE, WECHAT, ALIPAY] = ['none', 'weixin', 'edu'];

test.each<[string, string, boolean, () => string[]]>([
  ['opens the store of an iPhone', STORE, true, () => []],
  ['tells that the store of the iPhone doesn’t sell the lessons', STORE, false, () => [chain.pay.error]],
  ['tells that the phone has no WeChat', WECHAT, false, () => [chain.pay.weChatNotInstalled]],
  ['tells that the phone has no Alipay', ALIPAY, false, () => [chain.pay.fail]],
])('a press on a page that sells lessons %s, and so does the next one', async (...row) => {
  const [, payChannel, isThere, words] = row;
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  Object.assign(device, {isIos: payChannel === STORE});
  serve({'POST /s/bills': {billId: 5, bill_id: 5, outProductId: 'lessons-60', url: 'alipay://5'}});
  const answer = async () => {
    if (!isThere) throw new Error('missing');
  };
  mockStore.requestPurchase.mockReset().mockImplementation(answer);
  jest.spyOn(wallet, 'openWallet').mockImplementation(answer);
  jest.spyOn(WeChat, 'isInstalled').mockResolvedValue(isThere);
  const show = jest.spyOn(Toast, 'show').mockReset();
  const {unmount} = renderHook(() => usePayHandlers({onPaid: () => undefined, onFailed: () => undefined}));
  for (const press of [1, 2]) {
    emitEvent(CHANNEL_PAY_EVENT, {type: 'payStart', data: {productId: 7, payChannel}});
    // The store of an iPhone takes a moment to open.
    await act(() => jest.advanceTimersByTimeAsync(isThere ? 3000 : 0));
    expect(show.mock.calls.map(([text]) => text)).toEqual(Array(press).fill(words()).flat());
  }
  expect(mockStore.requestPurchase.mock.calls).toEqual(payChannel === STORE ? [['lessons-60'], ['lessons-60']] : []);
  unmount();
  jest.useRealTimers();
});
