import { getCartPartFacts, getPriceFacts } from '@/analytics/dataLayerProducts';
import { toRupees } from '@/analytics/toRupees';
import type { CartOffer } from '@/api/records/cart';

/** A line of the cart as reports on changes of the cart know it. */
export const getCartLineProduct = (line: CartOffer) => ({
  ...getCartPartFacts(line),
  ...getPriceFacts(String(toRupees(line.price))),
  id: line.part.number,
  variant: line.part.brandIsOem,
  dimension11: String(line.deliveryDispatchDays),
  quantity: line.quantity,
});
