import type { CartOffer } from '@/api/records/cart';

/**
 * Whether the customer changed the cart while it was being priced. The answer is then out of date:
 * storing it would undo the change, so the cart has to be priced again.
 */
export function haveCartLinesChanged(pricedOffers: CartOffer[], currentOffers: CartOffer[]) {
  if (pricedOffers === currentOffers) return false;

  const priced = pricedOffers.filter(isInCart);
  const current = new Map(currentOffers.filter(isInCart).map((offer) => [offer.id, offer]));
  return (
    priced.length !== current.size ||
    priced.some(({ id, quantity, reference = '' }) => {
      const offer = current.get(id);
      return offer?.quantity !== quantity || (offer.reference ?? '') !== reference;
    })
  );
}

const isInCart = ({ quantity }: CartOffer) => quantity !== 0;
