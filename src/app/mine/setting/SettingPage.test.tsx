import {act, render, screen} from '@testing-library/react';
import {useAppState} from '@/app/components/kit/hooks/useAppState';
import {chain} from '@/localization/catalogue';
import {permissions} from '@/platform/permissions';
import {SettingPage} from './SettingPage';

jest.mock('@/app/components/kit/hooks/useAppState');
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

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
