export type Orientation = {
  lock: (to: 'portrait' | 'landscape') => void;
  unlock: () => void;
  /** How the screen is held now. */
  isLandscape: () => Promise<boolean>;
  /** Hears how the screen is held each time it has been turned. Returns the call that ends it. */
  onTurn: (listener: (isLandscape: boolean) => void) => () => void;
};
