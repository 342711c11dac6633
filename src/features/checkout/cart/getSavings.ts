import type { CartOffer } from '@/api/records/cart';

/** What the cart saves against the maximum retail prices, and on how many items. */
export function getSavings(lines: CartOffer[]) {
  const saving = lines.filter(({ safePercent }) => safePercent);
  return {
    items: saving.reduce((sum, { quantity }) => sum + quantity, 0),
    amount: saving.reduce(
      (sum, { mrpPrice, price, quantity }) => sum + (mrpPrice - price) * quantity,
      0,
    ),
  };
}
