/** Texts by key, readable at once, kept until the app is removed. */
export type KeyValue = {
  get: (key: string) => string | undefined;
  set: (key: string, value: string) => void;
  remove: (key: string) => void;
  keys: () => string[];
};
