import {fields, integer, oneOf, optional} from '../fields.ts';
import {NOTICES} from '../school/notices.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** Notices for the parent. */
export default function messages(service: Service, world: World) {
  const {school} = world;
  const target = oneOf(...Object.values(NOTICES));
  const page = fields({
    target,
    appId: integer(),
    page: optional(integer({minimum: 1})),
    pageSize: integer({minimum: 1, maximum: 50}),
  });
  service.get('/s/messages', {query: page}, ({query, ...family}) => {
    const {page: number = 1, pageSize} = query;
    const notices = school.notices.of(query.target, family, world.serviceUrl);
    const results = notices.slice((number - 1) * pageSize, number * pageSize);
    return {page: number, pageSize, total: notices.length, results};
  });
  service.put('/s/messages', {body: fields({target, appId: integer()})}, ({body, child}) =>
    school.notices.read(body.target, child.id),
  );
  service.get('/s/messages/summary', {query: fields({appId: integer()})}, family => ({
    targets: Object.values(NOTICES).map(kind => ({target: kind, unread: school.notices.unread(kind, family)})),
  }));
}
