import type { CartOffer } from '@/api/records/cart';
import type { CartState } from '@/store/cartReducer';

/** Why the customer has to check the cart again. */
export type CartChange = 'price' | 'added' | 'stock' | 'removed';

/** Without a known stock there is no limit. */
export const exceedsStock = ({ quantity, stockQuantity }: CartOffer) =>
  Boolean(stockQuantity) && quantity > Number(stockQuantity);

/** What the last pricing has changed. */
export function getCartChange(cart: CartState): CartChange | undefined {
  if (cart.priceChangedOffers.length > 0) return 'price';
  if (cart.newOffers.length > 0) return 'added';
  if (cart.unavailableOffers.length > 0) return 'removed';
  if (cart.offers.some(exceedsStock)) return 'stock';
  return undefined;
}
