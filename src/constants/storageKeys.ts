import type {StorageKey} from '@/utils/storage';

/** A sign-in; `expires_in` is the moment it ends, in unix seconds. */
export type TokenRecord = {access_token: string; refresh_token: string; expires_in: number};

export const STORAGE_TOKEN: StorageKey<TokenRecord> = 'storageToken';
