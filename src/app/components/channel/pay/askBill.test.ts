import {reply, serve} from '@test/serve';
import {askBill} from './askBill';

/** The service's statuses of a bill. */
const [OPEN, PAID] = [10, 20];

test.each<[string, number, unknown, string]>([
  ['the bill is paid', 200, {status: PAID}, 'paid'],
  ['the bill is open', 200, {status: OPEN}, 'unpaid'],
  ['there is no such bill', 404, {}, 'unpaid'],
  ['the sign-in has run out', 401, {}, 'unknown'],
  ['the request took too long', 408, {}, 'unknown'],
  ['there were too many requests', 429, {}, 'unknown'],
  ['the service is out of order', 503, {}, 'unknown'],
])(
  'a parent is billed again only if the service knows that the first bill is unpaid: %s',
  async (_, status, body, state) => {
    serve({'GET /s/bills/1': reply(status, body)});
    expect(await askBill(1)).toBe(state);
  },
);
