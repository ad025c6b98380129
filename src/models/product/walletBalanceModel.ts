import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import type {WalletBalanceRecord} from './productRecords';

class WalletBalanceModel extends SignedInModel<WalletBalanceRecord> {
  protected initialState: WalletBalanceRecord = {};

  getBalance = this.request(
    () => $api.get<WalletBalanceRecord>('/s/cashBilling/my/wallet/balance', {inOrder: true}),
    (_, {response}) => response,
  );
}

export const walletBalanceModel = new WalletBalanceModel();
