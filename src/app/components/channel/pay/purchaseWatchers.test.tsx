import {act, render} from '@testing-library/react';
import {AppState, DeviceEventEmitter, type AppStateStatus} from 'react-native';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {STORAGE_APP_STORE_BILL} from '@/constants/storageKeys';
import * as transport from '@/models/core/transport';
import {tokenModel} from '@/models/passport/tokenModel';
import {productSummaryModel} from '@/models/product/productSummaryModel';
import {userModel} from '@/models/user/userModel';
import {device} from '@/platform/device';
import {HuaWeiPay} from '@/platform/stand-ins/storePayments';
import {storage} from '@/utils/storage';
import {Toast} from '../../kit/toast/Toast';
import {LatePurchases} from '../LatePurchases';
import {HuaweiPurchaseWatcher} from './purchaseWatchers';

const finish = jest.fn();
/** It knows no purchases before the app has connected. */
const mockStore = {
  isConnected: false,
  connect: async () => (mockStore.isConnected = true),
  unfinished: async () => (mockStore.isConnected ? [{id: 'paid', productId: 'lessons-60', finish}] : []),
  receipt: async () => 'receipt',
};
jest.mock('@/platform/appStore', () => ({
  get appStore() {
    return mockStore;
  },
}));

const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 50)));

test('a refused purchase does not hold up the others, and the parent reads of it once', async () => {
  let changeState = (_state: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    changeState = listener as typeof changeState;
    return {remove: () => undefined};
  });
  const inStore = new Set(['unreadable', '{"purchaseToken":"refused"}', '{"purchaseToken":"good"}']);
  const query = jest
    .spyOn(HuaWeiPay, 'queryPurchases')
    .mockImplementation(() =>
      inStore.forEach(inAppPurchaseData =>
        DeviceEventEmitter.emit('HuaWeiPayEvent', {eventType: 'queryPurchases', inAppPurchaseData}),
      ),
    );
  jest.spyOn(HuaWeiPay, 'consume').mockImplementation(token => void inStore.delete(`{"purchaseToken":"${token}"}`));
  const show = jest.spyOn(Toast, 'show').mockImplementation();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(transport, 'exchange').mockImplementation(async ({body}) => {
    const isRefused = JSON.stringify(body ?? '').includes('refused');
    return {kind: 'reply', status: isRefused ? 400 : 200, body: isRefused ? {code: 'x'} : {left: 0}};
  });

  render(<HuaweiPurchaseWatcher />);
  await settle();
  expect(inStore).toEqual(new Set(['unreadable', '{"purchaseToken":"refused"}']));
  changeState('background');
  changeState('active');
  await settle();
  expect([query.mock.calls.length, show.mock.calls.length]).toEqual([2, 1]);
});

test('lessons that were paid on an iPhone while the app was closed are booked at its next start, and counted', async () => {
  Object.assign(device, {isIos: true});
  storage.save(STORAGE_APP_STORE_BILL, {billId: 5, productId: 7}, null, 'lessons-60');
  const exchange = serve({
    'GET /s/user': {id: 1},
    'GET /products/summary': {left: 60},
    'POST /callbacks/appstore': {},
  });
  signIn();
  tokenModel.clearRefreshInterval();
  render(<LatePurchases />);
  await act(() => userModel.getUserInfo());
  await settle();
  expect(exchange).toHaveBeenCalledWith(expect.objectContaining({body: expect.objectContaining({billId: 5})}));
  expect(finish).toHaveBeenCalledTimes(1);
  expect(productSummaryModel.state.root.left).toBe(60);
  Object.assign(device, {isIos: false});
});
