import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** Where the family has parcels sent. */
export default function addresses(service: Service, {school}: World) {
  service.get('/s/tmart/my/addresses', {}, ({account}) => school.addresses.of(account));
}
