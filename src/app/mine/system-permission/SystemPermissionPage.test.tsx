import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {useAppState} from '@/app/components/kit/hooks/useAppState';
import {setCountryByKey} from '@/constants/countries';
import {chain} from '@/localization/catalogue';
import {permissions} from '@/platform/permissions';
import type {PermissionStatus} from '@/platform/permissions.types';
import {SystemPermissionPage} from './SystemPermissionPage';

jest.mock('@/app/components/kit/hooks/useAppState');
jest.mock('@/app/components/permissions/PermissionPurposeBanner');
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('a parent allows the camera at the app’s question, and takes it back in the phone’s settings', async () => {
  let camera: PermissionStatus = 'denied';
  jest.spyOn(permissions, 'check').mockImplementation(async ({ios}) => (ios === 'camera' ? camera : 'granted'));
  jest.spyOn(permissions, 'request').mockImplementation(async () => [(camera = 'granted')]);
  const openSettings = jest.spyOn(permissions, 'openSettings').mockImplementation();
  const {cameraTitle, audioTitle, privacyTitle, grant, deny} = chain.systemPermission;
  setCountryByKey('CN');
  serve({});
  render(<SystemPermissionPage />);
  await act(async () => undefined);
  const row = (state: string, title = cameraTitle) =>
    screen.getByRole('button', {name: new RegExp(`${title}.*${state}$`)});
  row(grant, audioTitle);
  screen.getByText(privacyTitle);

  await act(async () => void fireEvent.click(row(deny)));
  row(grant);
  expect(openSettings).not.toHaveBeenCalled();
  await act(async () => new Promise(resolve => setTimeout(resolve, 400)));
  await act(async () => void fireEvent.click(row(grant)));
  expect(openSettings).toHaveBeenCalled();
  camera = 'blocked';
  // The app comes back to the front.
  await act(async () => jest.mocked(useAppState).mock.calls.forEach(([onChange]) => onChange(true)));
  row(deny);
});
