import type { CartOffer } from '../records/cart';

export interface ReferenceChange {
  /** The offer's id. */
  id: number;
  value: string;
}

interface Options {
  isSignedIn: boolean;
  /** Bring the account in line with every line that differs, not only with those edited here. */
  updateReference?: boolean;
}

/**
 * The customer's own references for her lines, as they are to stand in a priced cart, and what the
 * account has to be told of them. A guest's references are kept on the device alone.
 */
export function reconcileReferences(
  pricedOffers: CartOffer[],
  heldOffers: CartOffer[],
  { isSignedIn, updateReference }: Options,
) {
  const held = new Map(heldOffers.map((offer) => [offer.id, offer]));
  const changes: ReferenceChange[] = [];
  const offers = pricedOffers.map((offer) => {
    const { reference, needUpdateReference: isEdited } = held.get(offer.id) ?? offer;
    const own = reference || '';
    const known = offer.reference || '';
    if (own === known) return offer;
    if (!isSignedIn) return { ...offer, reference: own, needUpdateReference: isEdited };
    if (!isEdited && !updateReference) return offer;

    const value = isEdited ? own : known;
    changes.push({ id: offer.id, value });
    return { ...offer, reference: value, needUpdateReference: false };
  });
  return { offers, changes };
}
