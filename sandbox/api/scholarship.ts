import {fields, integer, optional} from '../fields.ts';
import {PRICES} from '../school/scholarships.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** The family's scholarship. */
export default function scholarship(service: Service, {school: {scholarships}}: World) {
  service.get('/s/scholarship', {}, ({account}) => scholarships.summary(account));
  service.get('/s/scholarship/history', {}, ({account}) => scholarships.of(account).awards);
  service.get('/s/scholarship/exchanges', {}, ({account}) => scholarships.of(account).exchanges);
  service.get('/s/scholarship/configs', {}, () => PRICES);

  const order = {appId: integer(), amount: integer({minimum: 1}), teachVersion: integer(), course: optional(integer())};
  service.post('/s/scholarship/exchanges', {body: fields(order)}, call => scholarships.exchange(call, call.body));

  const shared = fields({appId: integer(), appointmentId: integer()});
  service.post('/s/scholarship/feedbackShare', {body: shared}, ({account, body}) =>
    scholarships.rewardShare(account, body.appointmentId, body.appId),
  );
}
