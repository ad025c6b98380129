import {
  ErrorCode,
  fetchProducts,
  finishTransaction,
  getPendingTransactionsIOS,
  getReceiptDataIOS,
  initConnection,
  isUserCancelledError,
  purchaseErrorListener,
  purchaseUpdatedListener,
  requestPurchase,
  requestReceiptRefreshIOS,
  type Purchase,
} from 'expo-iap';
import type {AppStore} from './appStore.types';

const toOwn = (purchase: Purchase) => ({
  id: purchase.id,
  productId: purchase.productId,
  finish: () => finishTransaction({purchase, isConsumable: true}),
});

/** Nothing went wrong: the parent has cancelled, or has yet to agree to what the child asked for. */
const QUIET: readonly unknown[] = [ErrorCode.UserCancelled, ErrorCode.DeferredPayment, ErrorCode.Pending];

// A purchase that a child has asked for waits for its parents: nobody has paid yet.
const isPaid = ({purchaseState}: Purchase) => purchaseState !== 'pending';

export const appStore: AppStore | undefined = {
  connect: () => initConnection(),
  request: async productId => {
    const products = await fetchProducts({skus: [productId], type: 'in-app'});
    if (!products?.length) throw new Error(`the store does not sell ${productId}`);
    await requestPurchase({request: {apple: {sku: productId}}, type: 'in-app'}).catch(error => {
      if (!isUserCancelledError(error)) throw error;
    });
  },
  onPurchase: listener => {
    const subscription = purchaseUpdatedListener(purchase => isPaid(purchase) && listener(toOwn(purchase)));
    return () => subscription.remove();
  },
  onError: listener => {
    const subscription = purchaseErrorListener(({code}) => listener(QUIET.includes(code)));
    return () => subscription.remove();
  },
  unfinished: async () => (await getPendingTransactionsIOS()).filter(isPaid).map(toOwn),
  // After the first purchase the phone may not have written it down yet.
  receipt: async () => (await getReceiptDataIOS()) || requestReceiptRefreshIOS(),
};
