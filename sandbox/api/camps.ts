import {campsOf} from '../school/camps.ts';
import type {Service} from '../service.ts';

/** Reading camps. */
export default function camps(service: Service) {
  service.get('/s/camps/my', {}, ({child}) => ({result: campsOf(child.id)}));
}
