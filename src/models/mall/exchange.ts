import {askAgain} from '@/utils/pacing';
import {RequestFailure} from '../core/request';
import {onSignInChange, watchSignIn} from '../core/signIn';

type Exchange = {
  /** Names the gift, its variant and the amount: the same name again is another try. */
  order: string;
  send: () => Promise<unknown>;
  /** What the family has left to pay with. */
  readBalance: () => Promise<number>;
};

/** Sent without an answer, and not seen in the balance yet. */
let open: {order: string; balance: number} | undefined;
let running: {order: string; end: Promise<void>} | undefined;
onSignInChange(() => {
  open = undefined;
  running = undefined;
});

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
    if (failure.isUnanswered) open = {order, balance};
    const readLeft = async () => (isSameSignIn() ? readBalance().catch(() => balance) : balance);
    // Networks send a request again by themselves when the connection breaks. The second one may be refused since the
    // first has used up the balance.
    const left = failure.isUnanswered
      ? await askAgain(readLeft, answer => answer < balance || !isSameSignIn())
      : await readLeft();
    if (left < balance) {
      open = undefined;
      return;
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
