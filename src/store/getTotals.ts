import type { CartOffer } from '@/api/records/cart';

/** What the lines cost together, in paise, and how many units they hold. */
export function getTotals(offers: Pick<CartOffer, 'price' | 'quantity'>[]) {
  let subTotal = 0;
  let total = 0;
  for (const { price, quantity } of offers) {
    subTotal += price * quantity;
    total += quantity;
  }
  return { subTotal, total };
}
