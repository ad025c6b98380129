/** Opens the wallet that belongs to a payment's address. Rejects when the phone has none. */
export type OpenWallet = (url: string) => Promise<unknown>;
