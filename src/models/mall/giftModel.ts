import {$api} from '../core/api';
import {addPage, type Paged} from '../core/paged';
import {SignedInModel} from '../passport/SignedInModel';
import type {GiftRecord} from './mallRecords';

type Order = {addressId: number; giftId: number; skuId: number; amount: number};

/** The gifts of the mall. */
class GiftModel extends SignedInModel<Paged<GiftRecord>> {
  protected initialState: Paged<GiftRecord> = {page: 1, pageSize: 100, total: 0, result: []};

  getGiftList = this.request(
    (page: number = 1, pageSize: number = 100, businessEntityId: number = 1, categoryId: number = 1) =>
      $api.get<Paged<GiftRecord>>('/s/tcoins/gifts', {
        needs: ['result'],
        query: {page, pageSize, businessEntityId, categoryId},
      }),
    (state, {response}) => addPage(state, response),
  );

  /** Pays with coins. */
  confirmExchange = this.request((order: Order) => $api.post('/s/tcoins/exchange', {body: order}));
}

export const giftModel = new GiftModel();
