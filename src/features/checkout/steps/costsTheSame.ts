import type { CartOffer } from '@/api/records/cart';

/** Whether a line still has the quantity, price and fees that the customer has reviewed. */
export const costsTheSame = (line: CartOffer, reviewed: CartOffer | undefined) =>
  line.quantity === reviewed?.quantity &&
  line.price === reviewed.price &&
  (line.deliveryPrice || 0) === (reviewed.deliveryPrice || 0) &&
  (line.serviceChargePrice || 0) === (reviewed.serviceChargePrice || 0);
