/** Texts by key, readable at once, kept until the app is removed. */
export type KeyValue = {
  get: (key: string) => string | undefined;
  /** False when the device could not keep it: then it lasts until the app ends. */
  set: (key: string, value: string) => boolean;
  remove: (key: string) => void;
  keys: () => string[];
};

/** The app's own records. */
export type AppKeyValue = KeyValue & {
  /** Tells which record another window of a browser has written or removed. A phone has one window. */
  onChangeElsewhere: (follower: (key: string, isThere: boolean) => void) => void;
};
