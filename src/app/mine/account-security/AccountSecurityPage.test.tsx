import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {Alert} from '@/app/components/kit/alert/Alert';
import {chain} from '@/localization/catalogue';
import {CHANNEL_GLOBAL_KEY, globalData} from '@/utils/globalData';
import {AccountSecurityPage} from './AccountSecurityPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('a parent reads whether the account of the phone’s store is linked, and unlinks it', async () => {
  globalData.set(CHANNEL_GLOBAL_KEY, 'huawei');
  const {bind, unbind} = chain.setting;
  serve({'GET /s/user': {id: 7}, 'GET /socials/*': {id: 3}, 'DELETE /social/*': {}});
  // The button that unlinks it comes first.
  jest.spyOn(Alert, 'show').mockImplementation(({buttons}) => buttons?.[0]?.onPress?.() as never);
  render(<AccountSecurityPage />);
  fireEvent.click(await screen.findByText(bind));
  await act(async () => undefined);
  await screen.findByText(unbind);
});
