/** Up to 3 stars for how well a word was said. Whoever said it at all has one. */
export function starsOfRate(rate?: number | null) {
  if (!rate) return 0;
  if (rate <= 0.333) return 1;
  return rate <= 0.667 ? 2 : 3;
}
