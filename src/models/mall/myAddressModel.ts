import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import type {AddressRecord} from './records';

/** Where the family has parcels sent. */
class MyAddressModel extends SignedInModel<AddressRecord[]> {
  protected initialState: AddressRecord[] = [];

  getMyAddress = this.request(
    () => $api.list<AddressRecord>('/s/tmart/my/addresses', {inOrder: true}),
    (_, {response}) => response,
  );
}

export const myAddressModel = new MyAddressModel();
