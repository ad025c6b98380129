import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {trackHandIn} from '@/app/components/answers/hand-in/underWay';
import {Alert} from '@/app/components/kit/alert/Alert';
import {useAppState} from '@/app/components/kit/hooks/useAppState';
import {chain} from '@/localization/catalogue';
import {tokenModel} from '@/models/passport/tokenModel';
import {permissions} from '@/platform/permissions';
import {SettingPage} from './SettingPage';

jest.mock('@/app/components/kit/hooks/useAppState');
const mockBack = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({goBack: mockBack})}));

beforeEach(() => serve({'GET /s/user/logout': {}}));

test('notifications that a parent has allowed in the phone’s settings are shown as on', async () => {
  const canNotify = jest.spyOn(permissions, 'canNotify').mockResolvedValue(false);
  render(<SettingPage />);
  await act(async () => undefined);
  const row = (checked: boolean) => screen.getByRole('switch', {name: chain.setting.message, checked});
  row(false);
  canNotify.mockResolvedValue(true);
  // The app comes back to the front.
  await act(async () => jest.mocked(useAppState).mock.calls.forEach(([onChange]) => onChange(true)));
  row(true);
});

test('a parent who signs out is told if work of the child would be lost', async () => {
  signIn();
  const alert = jest.spyOn(Alert, 'show').mockImplementation();
  render(<SettingPage />);
  const press = () => fireEvent.click(screen.getByText(chain.setting.logout));
  press();
  let end = () => {};
  const sending = trackHandIn(new Promise<void>(resolve => (end = resolve)));
  press();
  await act(async () => end());
  await sending;
  press();
  const {confirmExit} = chain.setting;
  expect(alert.mock.calls.map(([{content}]) => content)).toEqual([confirmExit, chain.test.stillSending, confirmExit]);

  await act(async () => alert.mock.lastCall![0].buttons![0]!.onPress!());
  expect([tokenModel.isLogin(), mockBack.mock.calls.length]).toEqual([false, 1]);
});

test('a parent turns off that books go on in the background', async () => {
  const page = render(<SettingPage />);
  const row = (checked: boolean) => screen.getByRole('switch', {name: chain.setting.backgroundPlay, checked});
  fireEvent.click(row(true));
  row(false);
  page.unmount();
  render(<SettingPage />);
  row(false);
  await act(async () => undefined);
});
