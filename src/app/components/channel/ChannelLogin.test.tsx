import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {DeviceEventEmitter} from 'react-native';
import {setCountryByKey} from '@/constants/countries';
import {CHANNEL_GLOBAL_KEY, globalData} from '@/utils/globalData';
import {Toast} from '../kit/toast/Toast';
import {ChannelLogin} from './ChannelLogin';

test('a family signs in with its account of the vivo store', async () => {
  jest.useFakeTimers();
  setCountryByKey('CN');
  globalData.set(CHANNEL_GLOBAL_KEY, 'vivo');
  const tokens = {access_token: 'a', refresh_token: 'r', expires_in: 7200};
  serve({'POST /login/social': ({body}) => ({...tokens, access_token: (body as {socialCode: string}).socialCode})});
  const onSignIn = jest.fn();
  render(<ChannelLogin agree successCallback={onSignIn} failCallback={() => undefined} />);
  fireEvent.click(screen.getByRole('button'));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(onSignIn).toHaveBeenCalledWith({...tokens, access_token: 'vivo-family-account'});
});

test.each([
  ['Huawei', 'huawei', 'HuaWeiAuthEvent', {eventType: 'siginIn', statusCode: 2009}, '请求华为帐号服务器失败'],
  ['vivo', 'vivo', 'VivoAuthEvent', {event: 'onResult', statusCode: 13}, '授权失败-网络无法连接'],
  ['vivo for another reason', 'vivo', 'VivoAuthEvent', {event: 'onResult', statusCode: 14}, '授权失败-其他错误'],
] as const)('a parent reads why there is no account of %s', (_, store, name, event, reason) => {
  setCountryByKey('CN');
  globalData.set(CHANNEL_GLOBAL_KEY, store);
  const toast = jest.spyOn(Toast, 'show').mockReset().mockImplementation();
  render(<ChannelLogin agree successCallback={() => undefined} failCallback={() => undefined} />);
  act(() => void DeviceEventEmitter.emit(name, event));
  expect(toast.mock.calls).toEqual([[reason]]);
});
