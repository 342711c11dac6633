import type { CartOffer } from '../records/cart';

export interface ReferenceChange {
  /** The offer's id. */
  id: number;
  value: string;
}

interface Options {
  isSignedIn: boolean;
  /**
   * Also send back the account's own reference for lines whose reference on this device differs without an
   * edit.
   */
  updateReference?: boolean;
}

/**
 * Merges the references that the customer gave to cart lines into a priced cart. An edit on this device
 * wins over the account's reference. `changes` must be sent to the account; a guest's references stay
 * on the device.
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
    const onDevice = reference || '';
    const inAccount = offer.reference || '';
    if (onDevice === inAccount) return offer;
    if (!isSignedIn) return { ...offer, reference: onDevice, needUpdateReference: isEdited };
    if (!isEdited && !updateReference) return offer;

    const value = isEdited ? onDevice : inAccount;
    changes.push({ id: offer.id, value });
    return { ...offer, reference: value, needUpdateReference: false };
  });
  return { offers, changes };
}
