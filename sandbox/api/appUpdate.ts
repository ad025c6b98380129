import {fields, oneOf, text} from '../fields.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

export type AppPackage = {version: string; urls: string[]; compulsory: 0 | 1};

/** The newest app package; a test offers one by changing `world.of<AppPackage>('appUpdate')`. */
export default function appUpdate(service: Service, world: World) {
  const newest = world.of<AppPackage>('appUpdate', () => ({version: '0.0.0', urls: [], compulsory: 0}));
  const query = fields({
    version: text({pattern: '^\\d+(\\.\\d+)+$'}),
    channel: text(),
    platform: oneOf('android', 'ios'),
    id: text(),
  });
  service.get('/public/versions/shell/parent', {query}, () => newest);
}
