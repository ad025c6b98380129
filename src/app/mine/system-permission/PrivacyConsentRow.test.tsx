import {act, fireEvent, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {Alert} from '@/app/components/kit/alert/Alert';
import {STORAGE_HOME_AGREEMENT_AND_POLICY} from '@/constants/storageKeys';
import {chain} from '@/localization/catalogue';
import {tokenModel} from '@/models/passport/tokenModel';
import {back} from '@/platform/back';
import {storage} from '@/utils/storage';
import {PrivacyConsentRow} from './PrivacyConsentRow';

jest.mock('@/app/components/sign-in/agreement-and-policy/AgreementAndPolicyModal', () => ({
  AgreementAndPolicyModal: ({onConfirm}: {onConfirm: () => void}) => <button onClick={onConfirm}>agree</button>,
}));

test('a family that withdraws its consent is signed out even when offline, and asked anew at the next start', async () => {
  jest.useFakeTimers();
  serve({'GET /s/user/logout': offline});
  const exitApp = jest.spyOn(back, 'exitApp').mockReturnValue();
  // The button that withdraws comes first.
  jest.spyOn(Alert, 'show').mockImplementation(({buttons}) => buttons?.[0]?.onPress?.() as never);
  storage.save(STORAGE_HOME_AGREEMENT_AND_POLICY, true, null);
  signIn();

  render(<PrivacyConsentRow />);
  fireEvent.click(screen.getByRole('button'));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect([storage.load(STORAGE_HOME_AGREEMENT_AND_POLICY), tokenModel.isLogin()]).toEqual([undefined, false]);
  expect(exitApp).toHaveBeenCalled();

  // An iPhone doesn't let the app close itself, so the family may agree again.
  const {authorize, withdraw} = chain.systemPermission;
  fireEvent.click(screen.getByRole('button', {name: new RegExp(authorize)}));
  fireEvent.click(screen.getByText('agree'));
  screen.getByRole('button', {name: new RegExp(withdraw)});
  expect(screen.queryByText('agree')).toBeNull();
});
