import {browserStore} from './browser/browserStore';
import type {AppKeyValue} from './keyValue.types';

// The phone frame keeps its own records in the same place.
const PREFIX = 'app:';

export const keyValue: AppKeyValue = {
  get: key => browserStore.get(PREFIX + key),
  set: (key, value) => browserStore.set(PREFIX + key, value),
  remove: key => browserStore.remove(PREFIX + key),
  keys: () =>
    browserStore
      .keys()
      .filter(key => key.startsWith(PREFIX))
      .map(key => key.slice(PREFIX.length)),
  onChangeElsewhere: follower =>
    addEventListener('storage', ({key, newValue}) => {
      if (key?.startsWith(PREFIX)) follower(key.slice(PREFIX.length), newValue !== null);
    }),
};
