import {RequestFailure} from '../core/request';
import {onSignInChange, watchSignIn} from '../core/signIn';

type Exchange = {
  /** Names the gift, its variant and the amount: the same name again is another try. */
  order: string;
  send: () => Promise<unknown>;
  /** What the family has left to pay with. */
  readBalance: () => Promise<number>;
};

/** Waits before the balance is read again, in ms. */
const WAITS = [1000, 2000, 4000];

/** Sent without an answer, and not seen in the balance yet. */
let open: {order: string; balance: number} | undefined;
let running: {order: string; end: Promise<void>} | undefined;
onSignInChange(() => {
  open = undefined;
  running = undefined;
});

const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

async function run({order, send, readBalance}: Exchange) {
  const isSameSignIn = watchSignIn();
  const balance = await readBalance();
  const wasDone = open?.order === order && balance < open.balance;
  open = undefined;
  if (wasDone) return;
  try {
    await send();
  } catch (failure) {
    if (!(failure instanceof RequestFailure) || !isSameSignIn()) throw failure;
    const {isUnanswered} = failure;
    if (isUnanswered) open = {order, balance};
    // Networks send a request again by themselves when the connection breaks. The second one may be refused since the
    // first has used up the balance.
    for (const ms of isUnanswered ? WAITS : [0]) {
      await wait(ms);
      if (!isSameSignIn()) break;
      const left = await readBalance().catch(() => balance);
      if (left < balance) {
        open = undefined;
        return;
      }
    }
    throw failure;
  }
}

/**
 * Exchanges a gift once. The service may have done it although its answer was lost, which the balance then tells: at
 * once, or when the parent tries again. Rejects when nothing was exchanged as far as anybody knows.
 */
export function exchangeOnce(exchange: Exchange) {
  // A parent who has left the page and comes back may press again meanwhile.
  if (running?.order === exchange.order) return running.end;
  const end = run(exchange).finally(() => {
    if (running?.end === end) running = undefined;
  });
  running = {order: exchange.order, end};
  return end;
}
