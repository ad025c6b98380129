import {fields, pageFields, pageOf} from '../fields.ts';
import {balanceOf, paymentsOf, refillsOf} from '../school/cash.ts';
import {couponsOf} from '../school/coupons.ts';
import type {Service} from '../service.ts';

/** The family's cash and coupons. */
export default function wallet(service: Service) {
  const query = fields(pageFields);
  service.get('/s/cashBilling/my/wallet/balance', {}, ({account}) => balanceOf(account));
  service.get('/s/cashBilling/my/bills', {query}, call => pageOf(refillsOf(call.account), call.query));
  service.get('/s/cashBilling/my/consumptions', {query}, call => pageOf(paymentsOf(call.account), call.query));
  service.get('/s/my/products/coupons', {query}, call => pageOf(couponsOf(call.account), call.query));
}
