// `npm start`: the app in a phone frame, with the sandbox behind it.
import {buildWeb} from './build.mjs';
import {prepare, serve} from './serve.mjs';
import {fail} from './setup.mjs';

try {
  const port = await prepare('npm start');
  const {dir} = await buildWeb();
  await serve(port, {dir});
} catch (error) {
  fail(error.message);
}
