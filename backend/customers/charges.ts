import type { CartOffer } from '../../src/api/records/cart';
import type { DeliveryOption } from '../../src/api/records/checkout';
import { sum } from './sum';

/** What a customer is charged with for one piece, in paise. */
export interface Charges {
  price: number;
  delivery: number;
  platformFee: number;
}

/**
 * An amount that is shared by several pieces: at least the given one, and whole paise for each, so
 * that boxes, invoices and refunds add up to their order.
 */
export function toShared(amount: number, pieces: number) {
  // A removed line has none until it is synchronised.
  const sharing = Math.max(pieces, 1);
  return Math.ceil(amount / sharing) * sharing;
}

export const countPieces = (lines: CartOffer[]) => sum(lines.map(({ quantity }) => quantity));

/** Of each piece of a line that is sent together with those lines. */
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
