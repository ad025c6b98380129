import {createHash, randomUUID} from 'node:crypto';
import {mkdirSync, writeFileSync} from 'node:fs';
import {dirname, extname, join} from 'node:path';

import {fields, text} from '../fields.ts';
import {readForm, Refusal, type Service} from '../service.ts';
import type {World} from '../world.ts';

const formOrder = ['key', 'OSSAccessKeyId', 'policy', 'signature', 'success_action_status', 'file'];

/** Files go to the cloud storage with a form that the service has signed for one name. */
export default function uploads(service: Service, world: World) {
  const signed = world.of('uploads', () => new Map<string, {policy: string; signature: string}>());

  const query = fields({saveKey: text({pattern: '^[\\w-]+$'}), filename: text({minLength: 1})});
  service.get('/s/asset/signature/oss', {query}, call => {
    const ending = /^\.\w+$/.exec(extname(call.query.filename))?.[0] ?? '';
    const key = `${call.query.saveKey}/${randomUUID()}${ending}`;
    const policy = Buffer.from(JSON.stringify({key, at: Date.now()})).toString('base64');
    const signature = createHash('sha256').update(randomUUID()).digest('base64');
    signed.set(key, {policy, signature});
    return {key, accessKeyId: 'sandbox', policy, signature, endpoint: new URL(world.serviceUrl).host};
  });

  // Uploads go to the root of the service's host. The root of the app's host is the app itself.
  service.http.post('/', {constraints: {host: /^127\.0\.0\.1/}}, async (request, reply) => {
    if (request.headers.authorization)
      throw new Refusal('invalid.request', 'the storage must not see the bearer token');
    const {texts, order, file} = await readForm(request);
    if (order.join() !== formOrder.join())
      throw new Refusal('invalid.request', `the form's fields must be ${formOrder.join(', ')}, in this order`);
    const permit = signed.get(texts.key!);
    if (!permit || permit.policy !== texts.policy || permit.signature !== texts.signature)
      throw new Refusal('invalid.request', 'the signature does not fit', 403);
    signed.delete(texts.key!);
    const path = join(world.uploadFolder, texts.key!);
    mkdirSync(dirname(path), {recursive: true});
    writeFileSync(path, file.data);
    return reply.code(201).send();
  });

  service.post('/customers/saveLog/app', {form: true}, ({file}) => {
    if (file?.type !== 'application/zip') throw new Refusal('invalid.request', 'the log must be a zip file');
  });
}
