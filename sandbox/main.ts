import {resolve} from 'node:path';
import {parseArgs} from 'node:util';

import {createSandbox} from './createSandbox.ts';
import {SIGN_INS} from './seed.ts';

const usage = 'Usage: npm run sandbox -- [--port 4000] [--app dist/web | --dev http://localhost:8081]';

try {
  const {values} = parseArgs({options: {port: {type: 'string'}, app: {type: 'string'}, dev: {type: 'string'}}});
  const port = Number(values.port ?? 4000);
  if (!Number.isInteger(port) || port < 0 || port > 65_535) throw new Error('The port must be a number up to 65535.');
  const app = values.dev ? {proxy: values.dev} : values.app ? {dir: resolve(values.app)} : undefined;
  const sandbox = await createSandbox({port, app});
  const {china, lists, piano, abroad, korea} = SIGN_INS;
  console.log(`Service   ${sandbox.serviceUrl}`);
  if (app) console.log(`App       ${sandbox.appUrl}\nPhone     ${sandbox.phoneUrl}`);
  console.log(`Sign in   mainland China: ${china.mobile}, password ${china.password}, or any SMS code shown here`);
  console.log(`          every kind of lesson list: ${lists.mobile}, password ${lists.password}`);
  console.log(`          children who learn the piano: ${piano.mobile}, password ${piano.password}`);
  console.log(`          abroad: ${abroad.email}, password ${abroad.password}`);
  console.log(`          Korea: ${korea.email}, password ${korea.password}`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void sandbox.close());
} catch (error) {
  const {code, message} = error as NodeJS.ErrnoException;
  console.error(code?.startsWith('ERR_PARSE_ARGS') ? `${message}\n${usage}` : message);
  process.exitCode = 1;
}
