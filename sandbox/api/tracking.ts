import {fields, integer, json, optional, text} from '../fields.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

type TrackedEvent = {event: string; props: {ts: number} & Record<string, unknown>} & Record<string, unknown>;

/** What the app reports about its use; tests read it with `world.of<TrackedEvent[]>('tracking')`. */
export default function tracking(service: Service, world: World) {
  const events = world.of<TrackedEvent[]>('tracking', () => []);
  const body = fields(
    {
      event: text({minLength: 1}),
      // The first pages open before the app knows these.
      app: optional(text()),
      version: optional(text()),
      subVersion: optional(text()),
      os: optional(text()),
      trackingId: optional(text({pattern: '^[0-9a-f]{32}$'})),
      studentId: optional(integer()),
      props: json<{platform?: string; ts: number}>({
        type: 'object',
        required: ['ts'],
        properties: {platform: {type: 'string'}, ts: {type: 'integer'}},
      }),
    },
    {others: true},
  );
  service.post('/tracking', {body}, call => {
    events.push(call.body as TrackedEvent);
  });
}
