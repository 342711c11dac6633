import type { CartChanges, CartOffer } from '@/api/records/cart';

/**
 * Lists how a priced cart differs from the lines that the customer had: only new lines if there are more
 * than before, only missing lines if there are fewer, else only changed prices and quantities. Lines that
 * exceed their stock are always listed.
 */
export function getCartChangedOffers(
  previousOffers: CartOffer[],
  pricedOffers: CartOffer[],
  disabledOfferIds: number[],
): CartChanges {
  const changes: CartChanges = {
    unavailableOffers: [],
    priceChangedOffers: [],
    newOffers: [],
    disabledOffers: [],
    stockExceedOffers: pricedOffers.filter(
      ({ quantity, stockQuantity }) => stockQuantity && quantity > stockQuantity,
    ),
  };

  // Removed lines stay in the cart with a quantity of 0 until their removal is synced.
  const heldOffers = previousOffers.filter(({ quantity }) => quantity !== 0);
  if (heldOffers.length === 0) return changes;

  const heldById = new Map(heldOffers.map((offer) => [offer.id, offer]));
  if (heldOffers.length < pricedOffers.length) {
    changes.newOffers = pricedOffers.filter(({ id }) => !heldById.has(id));
  } else if (heldOffers.length > pricedOffers.length) {
    const disabledIds = new Set(disabledOfferIds.map(Number));
    const pricedIds = new Set(pricedOffers.map(({ id }) => id));
    changes.disabledOffers = heldOffers.filter(({ id }) => disabledIds.has(id));
    changes.unavailableOffers = heldOffers.filter(({ id }) => !pricedIds.has(id));
  } else {
    changes.priceChangedOffers = pricedOffers.filter(({ id, price, quantity }) => {
      const held = heldById.get(id);
      return held && (held.price !== price || held.quantity !== quantity);
    });
  }
  return changes;
}
