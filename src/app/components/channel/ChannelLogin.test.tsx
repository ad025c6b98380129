import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {setCountryByKey} from '@/constants/countries';
import {CHANNEL_GLOBAL_KEY, globalData} from '@/utils/globalData';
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
