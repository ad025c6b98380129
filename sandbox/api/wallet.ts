import {fields, pageFields, pageOf} from '../fields.ts';
import {balanceOf, paymentsOf, refillsOf} from '../school/cash.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** The family's cash and coupons. */
export default function wallet(service: Service, {school}: World) {
  const query = fields(pageFields);
  service.get('/s/cashBilling/my/wallet/balance', {}, ({account}) => balanceOf(account));
  service.get('/s/cashBilling/my/bills', {query}, call => pageOf(refillsOf(call.account), call.query));
  service.get('/s/cashBilling/my/consumptions', {query}, call =>
    pageOf(paymentsOf(call.account, school.bookings), call.query),
  );
  service.get('/s/my/products/coupons', {query}, call => pageOf(school.coupons.of(call.account), call.query));
}
