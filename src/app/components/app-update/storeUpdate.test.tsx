import {act, fireEvent, render, screen} from '@testing-library/react';
import {Linking} from 'react-native';
import {chain} from '@/localization/catalogue';
import {device} from '@/platform/device';
import * as channel from '@/utils/installChannel';
import {Alert} from '../kit/alert/Alert';
import {OverlayHost} from '../kit/overlay/overlays';
import {updateManager} from './updateManager';

const PACKAGE = 'https://example.com/parents.apk';
const APP_STORE = 'itms-apps://apps.example.com/app/id7';

const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));
const press = async (name: string) => {
  fireEvent.click(screen.getByText(name));
  await pass();
};
const isOffered = () => screen.queryByText(chain.updateApp.updateTitle) !== null;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test.each([
  ['on an iPhone', true, undefined, APP_STORE, chain.updateApp.appStore, /^itms-apps:/],
  ['if it came from Google Play', false, 'google', PACKAGE, chain.updateApp.upgradeNow, /play\.google/],
])('the app is updated by its store %s, and can be used without an update that isn’t needed', async (...given) => {
  const [, isIos, installedFrom, url, button, store] = given;
  jest.replaceProperty(device, 'isIos', isIos);
  jest.spyOn(channel, 'askInstallChannel').mockResolvedValue(installedFrom);
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const show = jest.spyOn(Alert, 'show');
  render(<OverlayHost />);

  await act(() => updateManager.show(url, false));
  await pass();
  await press(chain.common.cancel);
  expect([isOffered(), open.mock.calls.length]).toEqual([false, 0]);

  await act(() => updateManager.show(url, true));
  await pass();
  expect(screen.queryByText(chain.common.cancel)).toBeNull();
  await press(button);
  expect([isOffered(), open.mock.calls]).toEqual([true, [[expect.stringMatching(store)]]]);
  act(() => show.mock.results.at(-1)!.value.sibling.destroy());
});
