import type {RoomTypeId} from '@/constants/roomTypes';
import type {Amount} from '@/utils/money';
import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

export type CouponRecord = {
  id: number;
  /** How many of them the family has. */
  num?: number;
  name: string;
  /** What it takes off the price. */
  discount: Amount;
  currencyCode?: string;
  /** In unix seconds. */
  validityStart: number;
  validityFinish: number;
  status: number;
  /** The class that it is for. */
  product?: {roomTypeId?: RoomTypeId};
};

/** The family's coupons for classes. */
class ProductCouponModel extends SignedInModel<readonly CouponRecord[]> {
  protected initialState: readonly CouponRecord[] = [];

  getProductCoupons = this.request(
    (page: number, pageSize: number) =>
      $api.get<{result: readonly CouponRecord[]}>('/s/my/products/coupons', {
        needs: ['result'],
        query: {page, pageSize},
      }),
    (_, {response}) => response.result,
  );
}

export const productCouponModel = new ProductCouponModel();
