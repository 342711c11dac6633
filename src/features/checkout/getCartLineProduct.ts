import { getCartPartFacts, getPriceFacts } from '@/analytics/dataLayerProducts';
import { toRupees } from '@/analytics/toRupees';
import type { CartOffer } from '@/api/records/cart';

/** A cart line in the format of the analytics events about cart changes. */
export const getCartLineProduct = (line: CartOffer) => ({
  ...getCartPartFacts(line),
  ...getPriceFacts(String(toRupees(line.price))),
  id: line.part.number,
  variant: line.part.brandIsOem,
  dimension11: String(line.deliveryDispatchDays),
  quantity: line.quantity,
});
