import * as transport from '@/models/core/transport';
import type {Exchange, Reply} from '@/models/core/transport';

/** The request doesn't reach the service. */
export const offline: Reply = {kind: 'offline'};
/** No reply comes, though the service may have done what was asked. */
export const lost: Reply = {kind: 'timeout'};
/** A reply with another status than 200. */
export const reply = (status: number, body?: unknown): Reply => ({kind: 'reply', status, body});

/** The body of a reply, one of the replies above, or a function that returns either. */
type Answer = object | string | undefined | ((request: Exchange) => unknown);

const KINDS: readonly unknown[] = ['reply', 'timeout', 'offline', 'cancelled', 'broken'] satisfies Reply['kind'][];
const isReply = (answer: unknown): answer is Reply =>
  typeof answer === 'object' && answer !== null && 'kind' in answer && KINDS.includes(answer.kind);

/** `GET /s/user` fits each address that ends so, and `DELETE /orders/*` those with any id. */
function fits(what: string, {method, url}: Exchange) {
  const [wanted, path] = what.split(' ');
  const parts = path.split('/').filter(Boolean);
  const given = url.replace(/\?.*/, '').split('/').slice(-parts.length);
  return method === wanted && parts.every((part, index) => part === '*' || part === given[index]);
}

/**
 * Takes the place of the service. The first entry that fits a request answers it. A request without an entry fails, and
 * the failure names it.
 *
 * const exchange = serve({
 *   'GET /s/user': {id: 1},
 *   'POST /s/orders': offline,
 *   'DELETE /s/orders/*': ({url}) => remove(url.split('/').at(-1)),
 * });
 *
 * The returned mock knows the requests.
 */
export const serve = (answers: Record<string, Answer>) =>
  jest.spyOn(transport, 'exchange').mockImplementation(async request => {
    const entry = Object.entries(answers).find(([what]) => fits(what, request));
    if (!entry) return {kind: 'broken', message: `serve() has no answer to ${request.method} ${request.url}`};
    const answer: unknown = await (typeof entry[1] === 'function' ? entry[1](request) : entry[1]);
    return isReply(answer) ? answer : reply(200, answer);
  });
