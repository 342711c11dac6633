import type { CartOffer } from '@/api/records/cart';

/** Whether a line has the quantity, price and fees that the customer was shown. */
export const costsTheSame = (line: CartOffer, told: CartOffer | undefined) =>
  line.quantity === told?.quantity &&
  line.price === told.price &&
  (line.deliveryPrice || 0) === (told.deliveryPrice || 0) &&
  (line.serviceChargePrice || 0) === (told.serviceChargePrice || 0);
