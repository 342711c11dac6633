import type { CartOffer } from '../../src/api/records/cart';
import type { DeliveryOption } from '../../src/api/records/checkout';
import { sum } from './sum';

/** What a customer pays for one piece, in paise. */
export interface Charges {
  price: number;
  delivery: number;
  platformFee: number;
}

/**
 * Rounds an amount up to a multiple of the number of pieces, so that each piece's share is in whole paise.
 * Otherwise boxes, invoices and refunds would not add up to their order.
 */
export function roundUpToMultiple(amount: number, pieces: number) {
  // A removed line has the quantity 0 until the cart is synced.
  const divisor = Math.max(pieces, 1);
  return Math.ceil(amount / divisor) * divisor;
}

export const countPieces = (lines: CartOffer[]) => sum(lines.map(({ quantity }) => quantity));

/** The charges for one piece of a cart line. `parcel` contains all lines that are sent together. */
export const chargesOf = (
  { price, serviceChargePrice = 0, quantity }: CartOffer,
  parcel: CartOffer[],
  { deliveryTotal }: Pick<DeliveryOption, 'deliveryTotal'>,
): Charges => ({
  price,
  delivery: deliveryTotal / countPieces(parcel),
  platformFee: serviceChargePrice / quantity,
});

export const totalOf = ({ price, delivery, platformFee }: Charges) =>
  price + delivery + platformFee;
