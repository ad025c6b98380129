/** The service sends amounts as numbers or as texts. */
export type Amount = number | string | undefined | null;

const toCents = (amount: Amount) => Math.round(Number(amount ?? 0) * 100);

/** Amounts are added in whole cents: 19.9 and 0.2 make 20.1. */
export const sumOf = (...amounts: Amount[]) => amounts.reduce<number>((sum, one) => sum + toCents(one), 0) / 100;
