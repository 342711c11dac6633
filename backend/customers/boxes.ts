import type { CartOffer } from '../../src/api/records/cart';
import type { SalesItemState, Shipment } from '../../src/api/records/orders';
import type { NamedRecord } from '../../src/api/records/vehicles';
import type { Charges } from './charges';

/** Units of an ordered line that share a state. */
export interface Units {
  id: number;
  state: SalesItemState;
  quantity: number;
  /** How many of the delivered units the customer is returning. */
  returning?: number;
  /** How many of the returned units the seller has rejected: these aren't refunded. */
  rejected?: number;
  /** The offer that is sent instead of the ordered one. */
  replacement?: CartOffer;
  /** The box in which the units are delivered, and the box in which they are returned. */
  boxId?: number;
  returnBoxId?: number;
}

/** A parcel to the customer, or a return from the customer. */
export interface Box {
  id: number;
  number: string;
  isReturn: boolean;
  status: string;
  /** Only for deliveries: each has an invoice of its own. */
  invoice?: { id: number; number: string };
  history: NonNullable<Shipment['history']>;
  seller: NamedRecord;
  /** A line of another order that is sent in the same box. */
  alsoHolds?: { orderNumber: string; line: { id: number; offer: CartOffer; charges: Charges } };
  /** Where the customer's video of the unpacking is stored. */
  unpackVideo?: string;
}

/** How many of the units can still be returned. `part` is the part that was delivered. */
export const countReturnable = ({ state, quantity, returning = 0 }: Units, { part }: CartOffer) =>
  state === 'delivered' && !part.classIsDisabledReturn ? quantity - returning : 0;
