import type {Amount} from '@/utils/money';

/** What is left of a product that the child has bought, in lesson credits. Empty until it is loaded. */
export type ProductLeftRecord = {total?: number; totalLeft?: number};

/** The family's cash, in yuan. Empty until it is loaded. */
export type WalletBalanceRecord = {
  totalBalance?: number;
  /** What was paid in, and what came as a present. */
  cashRecharge?: Amount;
  cashReturn?: Amount;
};

/** The ids of the class lengths that can be booked: by room type, or in a list whose first entry counts. */
export type ScheduleTypesRecord = readonly (readonly number[])[] | Record<number, readonly number[] | undefined>;
