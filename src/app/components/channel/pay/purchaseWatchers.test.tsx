import {act, render} from '@testing-library/react';
import {AppState, DeviceEventEmitter, type AppStateStatus} from 'react-native';
import * as transport from '@/models/core/transport';
import {HuaWeiPay} from '@/platform/stand-ins/storePayments';
import {Toast} from '../../kit/toast/Toast';
import {HuaweiPurchaseWatcher} from './purchaseWatchers';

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

  const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 50)));
  render(<HuaweiPurchaseWatcher />);
  await settle();
  expect(inStore).toEqual(new Set(['unreadable', '{"purchaseToken":"refused"}']));
  changeState('background');
  changeState('active');
  await settle();
  expect([query.mock.calls.length, show.mock.calls.length]).toEqual([2, 1]);
});
