import {fields, integer} from '../fields.ts';
import {campsOf, membershipOf} from '../school/camps.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** Reading camps. */
export default function camps(service: Service, {school}: World) {
  service.get('/s/camps/my', {}, ({child}) => ({result: campsOf(child.id)}));
  const query = fields({appId: integer()});
  service.get('/s/memberships', {query}, ({child}) => membershipOf(child, school.credits));
}
