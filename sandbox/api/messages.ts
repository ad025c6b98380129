import {fields, integer} from '../fields.ts';
import {NOTICES} from '../school/notices.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** Notices for the parent. */
export default function messages(service: Service, {school}: World) {
  service.get('/s/messages/summary', {query: fields({appId: integer()})}, ({child}) => ({
    targets: Object.values(NOTICES).map(target => ({target, unread: school.notices.unread(target, child.id)})),
  }));
}
