export type AppStorePurchase = {
  id: string;
  /** The store's name of the product. */
  productId: string;
  /** From then on the store delivers the purchase no more. */
  finish: () => Promise<unknown>;
};

/** Purchases in the store of iPhones. */
export type AppStore = {
  connect: () => Promise<unknown>;
  /** Asks the parent to pay. What comes of it is told to the listeners. */
  request: (productId: string) => Promise<unknown>;
  onPurchase: (listener: (purchase: AppStorePurchase) => void) => () => void;
  /** `isQuiet` when the parent has cancelled or has yet to agree. */
  onError: (listener: (isQuiet: boolean) => void) => () => void;
  /** What was paid and not finished, also before the app was closed. */
  unfinished: () => Promise<AppStorePurchase[]>;
  /** What proves the purchases to the service. */
  receipt: () => Promise<string>;
};
