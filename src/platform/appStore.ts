import type {AppStore} from './appStore.types';

/** Only iPhones have this store. */
export const appStore = undefined as AppStore | undefined;
