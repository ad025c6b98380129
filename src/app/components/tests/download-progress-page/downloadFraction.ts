/** The bar stops short of its end until the view behind it is prepared. */
const WHILE_PREPARING = 0.98;

/** How much of the bar is full. Files of a failed download may still come in and be counted after a retry. */
export const downloadFraction = (total: number, done: number, isPreparing: boolean) =>
  total === 0 ? 0 : Math.min(1, done / total) * (isPreparing ? WHILE_PREPARING : 1);
