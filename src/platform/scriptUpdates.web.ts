import {browserStore} from './browser/browserStore';
import type {ScriptUpdates, SyncResult} from './scriptUpdates.types';

/** Where the phone frame says what the next look for a newer script finds. */
const PLACE = 'phone:script-update';

// A browser fetches the newest script at every start, and never runs another.
export const scriptUpdates: ScriptUpdates = {
  sync: async () => (browserStore.get(PLACE) as SyncResult | undefined) ?? 'upToDate',
  restart: () => location.reload(),
};
