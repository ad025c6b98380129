import {resolve} from 'node:path';
import {parseArgs} from 'node:util';

import {createSandbox} from './createSandbox.ts';
import {describeSignIns} from './seed.ts';

const usage = 'Usage: npm run sandbox -- [--port 4000] [--app dist/web | --dev http://localhost:8081]';

try {
  const {values} = parseArgs({options: {port: {type: 'string'}, app: {type: 'string'}, dev: {type: 'string'}}});
  const port = Number(values.port ?? 4000);
  if (!Number.isInteger(port) || port < 0 || port > 65_535) throw new Error('The port must be a number up to 65535.');
  const app = values.dev ? {proxy: values.dev} : values.app ? {dir: resolve(values.app)} : undefined;
  const sandbox = await createSandbox({port, app});
  console.log(`Service   ${sandbox.serviceUrl}`);
  if (app) console.log(`App       ${sandbox.appUrl}\nPhone     ${sandbox.phoneUrl}`);
  console.log(`Sign in   ${describeSignIns().join('\n          ')}`);
  console.log('          Codes sent by SMS, voice call or e-mail are shown here.');
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void sandbox.close());
} catch (error) {
  const {code, message} = error as NodeJS.ErrnoException;
  console.error(code?.startsWith('ERR_PARSE_ARGS') ? `${message}\n${usage}` : message);
  process.exitCode = 1;
}
