import {fields, integer} from '../fields.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

const targets = {system: 3, welfare: 4};

/** Notices for the parent. */
export default function messages(service: Service, world: World) {
  const unread = world.of(
    'unreadNotices',
    () =>
      new Map([
        [targets.system, 1],
        [targets.welfare, 2],
      ]),
  );
  service.get('/s/messages/summary', {query: fields({appId: integer()})}, () => ({
    targets: [...unread].map(([target, count]) => ({target, unread: count})),
  }));
}
