/*
 * Splits the wanted offers into a package for each seller and works out how each can be delivered,
 * when and at what price. The PIN is checked first, then each offer is looked up anew in the
 * catalogue, and last the lines are grouped. Free standard delivery depends on the total of the
 * whole order, while the dates and the other prices depend on the package alone. One offer that
 * can't be ordered refuses the whole proposal.
 */
import type { CartOffer } from '../../src/api/records/cart';
import type { DeliveryOption } from '../../src/api/records/checkout';
import type { CustomerAddress, PinInfo } from '../../src/api/records/customer';
import type { Catalogue } from '../catalogue/Catalogue';
import { HttpError } from '../HttpError';
import { PICKUP_POINTS } from '../seeds/pickupPoints';
import { toCartOffer } from './cart';
import { countPieces, roundUpToMultiple } from './charges';
import { findPin } from './places';
import { sum } from './sum';

export interface Package {
  /**
   * The seller's id. A request to place the order must send it back as `packageId` with the chosen
   * option.
   */
  id: number;
  lines: CartOffer[];
  deliveryOptions: DeliveryOption[];
}

/** What is to be sent: the offer's id, how much of it, and the customer's own reference. */
export interface WantedOffer {
  id: number;
  qty: number;
  reference?: string;
}

/**
 * In seconds, as are the dates built from it, whereas `now` comes in milliseconds.
 */
const HOUR = 60 * 60;
const DAY = 24 * HOUR;
/** 18:00 in India, as seconds after midnight UTC. */
const DELIVERED_BY = 12.5 * HOUR;
const EXPRESS_PRICE = 9_900;
/** The minimum total of an order's parts, in paise. */
export const FREE_DELIVERY_FROM = 499_900;

const priceOf = (lines: CartOffer[]) => sum(lines.map(({ price, quantity }) => price * quantity));

/**
 * Only builds the error. The callers throw it themselves, so TypeScript knows that the code after
 * a refusal has a valid offer or place.
 */
const refuse = (detail: string) => new HttpError(409, 'CannotBeOrdered', detail);

/** Creates a cart line from the current offer. Throws if there isn't enough in stock. */
function toLine(catalogue: Catalogue, { id, qty, reference = '' }: WantedOffer, pin: string) {
  const offer = catalogue.offer(id, pin);
  // A disabled offer is refused like a missing one, but its part can still be named in the
  // message.
  if (!offer || offer.isDisabled) {
    throw refuse(`${offer?.part.name ?? 'A part of your order'} is not available any more`);
  }
  if (qty < 1) throw refuse(`${offer.part.name} has been removed from the cart`);
  if (offer.stockQuantity && qty > offer.stockQuantity) {
    throw refuse(`Only ${offer.stockQuantity} of ${offer.part.name} are left`);
  }
  return toCartOffer(offer, qty, reference);
}

/**
 * The limit applies to the whole order: parcels of 300,000 and 200,000 from two sellers are both
 * free. Below it, the lines' delivery prices are added and rounded up to a multiple of the pieces,
 * so that each piece bears a whole amount: 7,501 for 2 pieces becomes 7,502.
 */
export const standardPriceOf = (parcel: CartOffer[], order: CartOffer[]) =>
  priceOf(order) >= FREE_DELIVERY_FROM
    ? 0
    : roundUpToMultiple(sum(parcel.map(({ deliveryPrice }) => deliveryPrice)), countPieces(parcel));

function deliveryOptionsFor(
  lines: CartOffer[],
  order: CartOffer[],
  place: PinInfo,
  now: number,
): DeliveryOption[] {
  // Counts whole UTC days, then adds the hour of delivery. At 1,700,000,000,000 ms the day is
  // 19,675, so a count of 2 gives 19,677 × 86,400 + 45,000 = 1,700,137,800 seconds.
  const inDays = (count: number) => (Math.floor(now / 1000 / DAY) + count) * DAY + DELIVERED_BY;
  // The lines travel together, so the slowest sets the date: 2 + 3 days and 1 + 6 days give 7.
  const days = lines.map((line) => line.deliveryDispatchDays + line.deliveryLogisticDays);
  const standard: DeliveryOption = {
    id: 'standard',
    type: 'standard',
    name: 'Standard Delivery',
    deliveryTotal: standardPriceOf(lines, order),
    isAvailable: true,
    eta: inDays(Math.max(...days)),
  };
  // Where the place has no express delivery, the option is still listed, with the reason why it
  // can't be chosen.
  const express: DeliveryOption = {
    id: 'express',
    type: 'express',
    name: 'Express Delivery',
    deliveryTotal: roundUpToMultiple(EXPRESS_PRICE, countPieces(lines)),
    isAvailable: place.expressAvailable,
    eta: inDays(1),
    ...(!place.expressAvailable && {
      option: { reason: `There is no express delivery to ${place.city} yet` },
    }),
  };
  const pickupPoints = PICKUP_POINTS.filter(({ id }) => lines[0]?.selfPickup?.includes(id));
  // Express is left out altogether when even one line isn't fulfilled by Tarvel.
  return [
    standard,
    ...(lines.every(({ fulfilledByTarvel }) => fulfilledByTarvel) ? [express] : []),
    ...pickupPoints.map((info): DeliveryOption => ({
      id: `pickup-${info.id}`,
      type: 'self-pickup',
      name: `Self Pickup, ${info.name}`,
      deliveryTotal: 0,
      isAvailable: true,
      eta: inDays(1),
      option: { info },
    })),
  ];
}

/** Each seller sends a parcel of its own. */
export function proposePackages(
  catalogue: Catalogue,
  offers: WantedOffer[],
  address: CustomerAddress,
  now: number,
): Package[] {
  // Undefined for a malformed or unknown PIN, which then gets the general message; a blocked PIN
  // brings its own.
  const place = findPin(String(address.pin));
  if (!place || place.checkoutBlocked) {
    throw refuse(place?.checkoutBlockedMessage ?? 'We do not know this PIN');
  }
  const lines = offers.map((offer) => toLine(catalogue, offer, String(address.pin)));
  // A `Set` keeps the order of insertion, so the packages follow the first appearance of each
  // seller among the offers.
  return [...new Set(lines.map(({ sellerId }) => sellerId))].map((sellerId = 0) => {
    const own = lines.filter((line) => line.sellerId === sellerId);
    return {
      id: sellerId,
      lines: own,
      deliveryOptions: deliveryOptionsFor(own, lines, place, now),
    };
  });
}
