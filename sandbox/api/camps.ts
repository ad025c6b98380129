import {fields, integer} from '../fields.ts';
import {campsOf, membershipOf} from '../school/camps.ts';
import type {Service} from '../service.ts';

/** Reading camps. */
export default function camps(service: Service) {
  service.get('/s/camps/my', {}, ({child}) => ({result: campsOf(child.id)}));
  const query = fields({appId: integer()});
  service.get('/s/memberships', {query}, ({child}) => membershipOf(child));
}
