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
const running = new Map<string, Promise<boolean>>();
onSignInChange(() => {
  open = undefined;
  running.clear();
});

async function run({order, send, readBalance}: Exchange, isSameSignIn: () => boolean) {
  const balance = await readBalance();
  // Another child would pay.
  if (!isSameSignIn()) return;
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
    if (left >= balance) throw failure;
    open = undefined;
  }
}

/**
 * Exchanges a gift once. The service may have done it although its answer was lost, which the balance then tells: at
 * once, or when the parent tries again. Rejects when nothing was exchanged as far as anybody knows. Gives false when the
 * sign-in has changed meanwhile: then there is nobody to tell.
 */
export function exchangeOnce(exchange: Exchange) {
  const {order} = exchange;
  // A parent who has left the page and comes back may press again meanwhile.
  const same = running.get(order);
  if (same) return same;
  const isSameSignIn = watchSignIn();
  const earlier = [...running.values()];
  const settle = async () => {
    // The balance can't tell which of two exchanges has lowered it.
    await Promise.allSettled(earlier);
    try {
      await run(exchange, isSameSignIn);
    } catch (failure) {
      if (isSameSignIn()) throw failure;
    }
    return isSameSignIn();
  };
  const end = settle().finally(() => {
    if (running.get(order) === end) running.delete(order);
  });
  running.set(order, end);
  return end;
}
