import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import type {GiftCreditRecord} from './mallRecords';

type Order = {addressId: number; giftId: number; skuId: number};
type Prices = Record<number, GiftCreditRecord | undefined>;

/** What gifts cost in lesson credits, by their ids. A gift that is missing has no known price. */
class GiftCreditModel extends SignedInModel<Prices> {
  protected initialState: Prices = {};

  /** Each answer takes the place of all prices known before. */
  getGiftCredit = this.request(
    (giftIds: readonly number[]) =>
      $api.get<Prices>('/s/my/products/tmartItems', {query: {tmartItemIds: giftIds.join()}, inOrder: true}),
    (_, {response}) =>
      Object.fromEntries(Object.entries(response).filter(([, credit]) => Number.isFinite(credit?.price))),
  );

  /** Pays one piece with lesson credits. */
  confirmExchange = this.request(({giftId, addressId, skuId}: Order) =>
    $api.post('/s/my/products/tmartItems', {body: {tmartItemId: giftId, addressId, skuId}}),
  );
}

export const giftCreditModel = new GiftCreditModel();
