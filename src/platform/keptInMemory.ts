import type {KeyValue} from './keyValue.types';

/** A store of the device. Writing throws when there is no room. */
type Store = Omit<KeyValue, 'set'> & {set: (key: string, value: string) => void};

/** Takes in memory what the device's own store refuses, and everything when that store cannot be opened. */
export function keptInMemory(open: () => Store): KeyValue {
  const refused = new Map<string, string>();
  let store: Store | undefined;
  try {
    store = open();
  } catch {
    // The app runs on memory until it ends.
  }
  return {
    get: key => refused.get(key) ?? store?.get(key),
    set: (key, value) => {
      try {
        store?.set(key, value);
        refused.delete(key);
        if (store) return true;
      } catch {
        // There is no room.
      }
      refused.set(key, value);
      return false;
    },
    remove: key => {
      refused.delete(key);
      store?.remove(key);
    },
    keys: () => [...new Set([...(store?.keys() ?? []), ...refused.keys()])],
  };
}
