import {fields, integer, oneOf, text} from '../fields.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** Where the family has parcels sent. */
export default function addresses(service: Service, {school}: World) {
  const {addresses: known} = school;
  service.get('/s/tmart/my/addresses', {}, ({account}) => known.of(account));

  const body = fields({
    addressId: integer(),
    name: text({minLength: 1, maxLength: 12}),
    mobile: text({pattern: '^1\\d{10}$'}),
    province: text({minLength: 1}),
    city: text({minLength: 1}),
    district: text({minLength: 1}),
    address: text({minLength: 1}),
    isDefault: oneOf(0, 1),
  });
  service.post('/s/tmart/my/addresses', {body}, ({account, body: {addressId: _, ...address}}) =>
    known.save(account, address),
  );
  service.post('/s/tmart/my/addresses/:id', {body}, ({account, params, body: {addressId: _, ...address}}) =>
    known.save(account, {...address, id: Number(params.id)}),
  );
  service.delete('/s/tmart/my/addresses/delete/:id', {}, ({account, params}) =>
    known.delete(account, Number(params.id)),
  );
}
