import type {PayOrder} from '@/constants/channel/payments';
import {chain} from '@/localization/catalogue';
import {onSignInChange, watchSignIn} from '@/models/core/signIn';
import {log} from '@/utils/log';
import {askAgain} from '@/utils/pacing';
import {onAppState} from '../../kit/hooks/useAppState';
import {Loading} from '../../kit/loading/Loading';
import {Toast} from '../../kit/toast/Toast';
import {askBill, isRefusal} from './askBill';

/** The page that sells: one object for as long as it is open. It hears how its payments end also when it has closed. */
export type PayPage = {
  isOpen: () => boolean;
  isInFront: () => boolean;
  /** Gets the bought product, unless the way of paying hides it, and what was ordered. */
  onPaid: (productId: number | undefined, order: PayOrder) => void;
  onFailed: (order: PayOrder) => void;
};

export type Purchase = PayOrder & {productId: number};

/** One way of paying. */
export type PayHandler = {
  /**
   * Makes the bill, notes its id in the payment and gives what opens the wallet or the store. Without that there is
   * nothing to pay, and the payment is over.
   */
  prepare: (payment: Payment, purchase: Purchase) => Promise<(() => void) | undefined>;
  /** The bill could not be made. Unless given, the parent reads that the payment has failed. */
  onNoBill?: (failure: unknown) => void;
  /** When the app comes back from the wallet, the service tells whether the bill was paid. */
  isAskedOnReturn?: boolean;
  /** The parent reads nothing about a bill that was not paid. */
  isFailureSilent?: boolean;
  isProductHidden?: boolean;
  /** The store keeps what was paid and not delivered, and takes no second payment for it. */
  isKeptByStore?: boolean;
};

/** Wallets and stores have come up by then. */
const OPENING_MS = 3000;
/** After so many answers a bill is hardly paid any more. */
const LIKELY_UNPAID = 3;

const payments = new Set<Payment>();
/** The one that was opened last. Wallets don't say which payment they answer for: it is this one. */
let newest: Payment | undefined;
const waits = new Set<{page: PayPage}>();
/** Purchases in the phone's store that a parent has read about. Two payments of a product may meet the same one. */
const toldPurchases = new Set<string>();

/** Blocks the page but not its way back. It buys nothing else meanwhile. */
function beginWait(page: PayPage) {
  const wait = {page};
  waits.add(wait);
  const hide = page.isInFront() ? Loading.showInPage() : () => undefined;
  return () => {
    waits.delete(wait);
    hide();
  };
}

/**
 * A purchase, from its bill to its one report. After a success nothing changes it any more, after a failure only a bill
 * that turns out to be paid.
 */
export class Payment {
  billId?: number;
  private hasFailed = false;
  /** Nothing changes it any more. */
  private isOver = false;
  private readonly stops: (() => void)[] = [];
  private endWait = () => {};
  private round = 0;
  /** What is asked about the bill since the last return to the app. */
  settling = Promise.resolve();

  constructor(
    readonly handler: PayHandler,
    private readonly purchase: Purchase,
    private readonly page: PayPage,
  ) {}

  get productId() {
    return this.purchase.productId;
  }

  /** Takes what ends a listener, and runs it once there is nothing more to hear. */
  until(stop: () => void) {
    this.stops.push(stop);
  }

  /** The page goes on waiting until the wallet is there, so that a slow second tap opens no other. */
  open(wallet: () => void) {
    newest?.stopListening();
    newest = this;
    setTimeout(this.endWait, OPENING_MS);
    wallet();
  }

  /** What the wallet or the store says itself. A store names the purchase, which counts for one payment only. */
  answer(isPaid: boolean, purchaseId?: string) {
    if (this.isOver || (purchaseId && toldPurchases.has(purchaseId))) return;
    if (!isPaid) this.fail();
    else if (this.hasFailed) void this.settle();
    else {
      if (purchaseId) toldPurchases.add(purchaseId);
      this.succeed();
    }
  }

  /** Lets its page wait for more news; the returned call ends that, as does the outcome. */
  wait() {
    this.endWait();
    this.endWait = beginWait(this.page);
    return this.endWait;
  }

  /** Ends by what comes of a purchase that the phone's store has reported: `work` gives what went wrong, if anything. */
  async deliver(purchaseId: string, work: () => Promise<unknown>) {
    const endWait = this.wait();
    const failure = await work();
    endWait();
    if (!failure || isRefusal(failure)) this.answer(!failure, purchaseId);
    else if (!this.isOver) Toast.show(chain.pay.error);
  }

  succeed(page: PayPage = this.page) {
    if (this.isOver) return;
    this.end();
    page.onPaid(this.handler.isProductHidden ? undefined : this.productId, this.purchase);
  }

  private fail() {
    if (this.isOver || this.hasFailed) return;
    this.hasFailed = true;
    this.endWait();
    if (!this.handler.isFailureSilent) Toast.show(chain.pay.fail);
    this.page.onFailed(this.purchase);
  }

  /** Without a word: the parent has cancelled, or somebody else has signed in. */
  end() {
    this.isOver = true;
    payments.delete(this);
    this.stopListening();
    this.endWait();
  }

  stopListening() {
    this.stops.splice(0).forEach(stop => stop());
  }

  /**
   * The app is often back before the service has heard from the wallet, so one "unpaid" is no verdict on a payment that
   * somebody waits for. Nobody does once it has failed.
   */
  async readBill(isAwaited = () => !this.hasFailed && !this.isOver, onLikelyUnpaid?: () => void) {
    const {billId} = this;
    if (billId === undefined) return undefined;
    let unpaid = 0;
    return askAgain(
      () => askBill(billId),
      state => {
        if (state === 'unpaid') unpaid += 1;
        if (unpaid === LIKELY_UNPAID) onLikelyUnpaid?.();
        return state === 'paid' || !isAwaited();
      },
    );
  }

  /** Finds out whether the bill was paid, and reports it. */
  settle() {
    this.settling = this.findOut();
    return this.settling;
  }

  private async findOut() {
    if (this.billId === undefined) return;
    this.round += 1;
    const {round} = this;
    const isAwaited = () => this.round === round && newest === this && !this.isOver && !this.hasFailed;
    const endWait = isAwaited() ? this.wait() : undefined;

    // Where nothing is said about an unpaid bill, nobody has to wait for the last answer.
    const state = await this.readBill(isAwaited, this.handler.isFailureSilent ? endWait : undefined);
    endWait?.();
    if (state === 'paid') this.succeed();
    if (!isAwaited()) return;
    if (state === 'unpaid') this.fail();
    else Toast.show(chain.pay.error);
  }
}

onAppState(hasReturned => {
  if (hasReturned) payments.forEach(payment => payment.handler.isAskedOnReturn && payment.settle());
});

// Bills belong to whoever was signed in.
onSignInChange(() => {
  payments.forEach(payment => payment.end());
  toldPurchases.clear();
});

/** What a parent has paid for already must not be billed again. */
async function askEarlierBills(productId: number) {
  const earlier = [...payments].filter(payment => payment.productId === productId && !payment.handler.isKeptByStore);
  const states = await Promise.all(earlier.map(payment => payment.settling.then(() => payment.readBill())));
  return {paid: earlier[states.indexOf('paid')], isUnsure: states.includes('unknown')};
}

/** Gives what opens the wallet, if the parent is still there to pay. */
async function prepare(payment: Payment, handler: PayHandler, purchase: Purchase, page: PayPage) {
  const isSameSignIn = watchSignIn();
  const isWanted = () => page.isOpen() && isSameSignIn();
  try {
    const {paid, isUnsure} = await askEarlierBills(purchase.productId);
    if (!isWanted()) return undefined;
    if (paid) paid.succeed(page);
    else if (isUnsure) Toast.show(chain.pay.error);
    else {
      const wallet = await handler.prepare(payment, purchase);
      return isWanted() ? wallet : undefined;
    }
  } catch (failure) {
    log('no bill', failure);
    if (!isWanted()) return undefined;
    if (handler.onNoBill) handler.onNoBill(failure);
    else Toast.show(chain.pay.fail);
  }
  return undefined;
}

/** What a page asks for when the parent buys something. A second tap does nothing until the first has opened the wallet. */
export async function startPayment(handler: PayHandler, {productId, ...order}: PayOrder, page: PayPage) {
  if (!productId || [...waits].some(wait => wait.page === page)) return;
  const purchase = {...order, productId};
  const payment = new Payment(handler, purchase, page);
  payments.add(payment);
  payment.wait();
  const wallet = await prepare(payment, handler, purchase, page);
  if (wallet) payment.open(wallet);
  else payment.end();
}
