import type { CartOffer } from '@/api/records/cart';

/** Whether she pays for a line what she has been told, all its fees included. */
export const costsTheSame = (line: CartOffer, told: CartOffer | undefined) =>
  line.quantity === told?.quantity &&
  line.price === told.price &&
  (line.deliveryPrice || 0) === (told.deliveryPrice || 0) &&
  (line.serviceChargePrice || 0) === (told.serviceChargePrice || 0);
