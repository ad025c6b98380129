import type {KeyValue} from './keyValue.types';

// The phone frame keeps its own records in the same place.
const PREFIX = 'app:';

export const keyValue: KeyValue = {
  get: key => localStorage.getItem(PREFIX + key) ?? undefined,
  set: (key, value) => localStorage.setItem(PREFIX + key, value),
  remove: key => localStorage.removeItem(PREFIX + key),
  keys: () =>
    Object.keys(localStorage)
      .filter(key => key.startsWith(PREFIX))
      .map(key => key.slice(PREFIX.length)),
};
