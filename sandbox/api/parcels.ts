import {fields, integer, pageFields, pageOf, text} from '../fields.ts';
import {SUBJECTS} from '../school/subjects.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** Parcels to a family, and the art lessons whose materials are still to come. */
export default function parcels(service: Service, {school}: World) {
  const query = fields(pageFields);
  service.get('/s/tmartExpress/my/express', {query}, call => pageOf(school.parcels.list(call.account), call.query));

  const body = fields({giftId: integer(), skuId: integer(), addressId: integer(), property: text(), value: text()});
  service.put('/s/tmartExpress/fill/:id', {body}, call => school.parcels.fill(call, Number(call.params.id), call.body));

  service.get('/s/art/events/list', {}, ({account}) =>
    account.children
      .filter(({userApps}) => userApps[SUBJECTS.art.appId])
      .flatMap(({id}) => [1, 2, 3].map(place => ({id: id * 10 + place}))),
  );
}
