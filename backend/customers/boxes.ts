import type { CartOffer } from '../../src/api/records/cart';
import type { SalesItemState, Shipment } from '../../src/api/records/orders';
import type { NamedRecord } from '../../src/api/records/vehicles';
import type { Charges } from './charges';

/** Units of an ordered line that share a state. */
export interface Units {
  id: number;
  state: SalesItemState;
  quantity: number;
  /** How many of the delivered ones she sends back. */
  returning?: number;
  /** How many of those the seller wouldn't take: they are not paid back. */
  rejected?: number;
  /** What is sent in place of what she ordered. */
  replacement?: CartOffer;
  /** The box that brings them, and the one that takes them back. */
  boxId?: number;
  returnBoxId?: number;
}

/** A parcel on its way to the customer, or back from her. */
export interface Box {
  id: number;
  number: string;
  isReturn: boolean;
  status: string;
  /** Of a delivery: each has its own. */
  invoice?: { id: number; number: string };
  history: NonNullable<Shipment['history']>;
  seller: NamedRecord;
  /** What another order of hers has in it. */
  alsoHolds?: { orderNumber: string; line: { id: number; offer: CartOffer; charges: Charges } };
  /** Where the customer's video of the unpacking is stored. */
  unpackVideo?: string;
}

/** How many of the units, which came of that offer, she may still send back. */
export const countReturnable = ({ state, quantity, returning = 0 }: Units, { part }: CartOffer) =>
  state === 'delivered' && !part.classIsDisabledReturn ? quantity - returning : 0;
