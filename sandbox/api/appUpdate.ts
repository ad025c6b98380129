import {Readable} from 'node:stream';
import {setTimeout as sleep} from 'node:timers/promises';

import {fields, oneOf, text} from '../fields.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

type AppPackage = {version: string; urls: string[]; compulsory: 0 | 1};

const partBytes = 256 * 1024;
const parts = 24;

/** As slow as a phone's connection, so that its progress can be seen. */
async function* packageFile() {
  for (let part = 0; part < parts; part++) {
    await sleep(80);
    yield Buffer.alloc(partBytes);
  }
}

/** The newest app package. The phone frame offers one, and so does a test with `offerPackage`. */
export default function appUpdate(service: Service, world: World) {
  const newest = world.of<AppPackage>('appUpdate', () => ({version: '0.0.0', urls: [], compulsory: 0}));
  const query = fields({
    version: text({pattern: '^\\d+(\\.\\d+)+$'}),
    channel: text(),
    platform: oneOf('android', 'ios'),
    id: text(),
  });
  service.get('/public/versions/shell/parent', {query}, () => newest);

  service.http.get('/parents.apk', (_request, reply) =>
    reply
      .type('application/vnd.android.package-archive')
      .header('content-length', partBytes * parts)
      .send(Readable.from(packageFile())),
  );
  service.http.post<{Params: {offer: string}}>('/phone/app-package/:offer', ({params: {offer}}) => {
    offerPackage(world, offer);
    return {};
  });
}

/** Publishes a package that is newer than any app: "optional" or "compulsory". Anything else takes it back. */
export function offerPackage(world: World, offer: string) {
  const isOffered = offer === 'optional' || offer === 'compulsory';
  const next: AppPackage = {
    version: isOffered ? '99.0.0' : '0.0.0',
    urls: isOffered ? [`${world.serviceUrl}/parents.apk`] : [],
    compulsory: offer === 'compulsory' ? 1 : 0,
  };
  Object.assign(world.of<AppPackage>('appUpdate'), next);
}
