/*
 * Handles the return of ordered parts: what can go back, what sending it costs, and how returns
 * are created, cancelled and listed. A returned item stores only the id of its ordered units; the
 * order, line, offer and box are found again through `unitsOf` whenever they are needed. Creating
 * a return raises `returning` on those units and cancelling lowers it by the same quantity, so the
 * two must stay in step.
 */
import type { OrderAddress } from '../../src/api/records/orders';
import type {
  ReturnableSalesItem,
  ReturnDeliveryMode,
  ReturnDeliveryOptions,
  ReturnDeliveryOptionsRequest,
  ReturnMediaFile,
  ReturnPickupAddress,
  ReturnReason,
  SalesReturn,
  SalesReturnRequest,
} from '../../src/api/records/returns';
import { HttpError } from '../HttpError';
import { STATES } from '../seeds/locations';
import type { World } from '../world';
import { countReturnable } from './boxes';
import type { Customer } from './Customer';
import { COURIER_FEE } from './documents';
import { toDestination } from './orderRecords';
import { sum } from './sum';

/**
 * A request names one of these by its `code`. The tuple type promises at least one element, so the
 * first can be read without a check for undefined.
 */
export const RETURN_REASONS: [ReturnReason, ...ReturnReason[]] = [
  {
    code: 'products_and_shipping_box_are_damaged',
    name: 'The part and its shipping box are damaged',
    type: 'damage',
  },
  {
    code: 'item_defective_or_does_not_work',
    name: 'The part is defective or does not work',
    type: 'damage',
  },
  {
    code: 'part_name_or_part_number_was_wrong',
    name: 'The part is not the one I ordered',
    type: 'wrong',
  },
  { code: 'does_not_fit_my_car', name: 'The part does not fit my car', type: 'modification' },
  { code: 'no_longer_needed', name: 'I no longer need the part', type: 'simple' },
];

/** Where customers send returns that no courier picks up. */
const RETURN_CENTRE: OrderAddress = {
  contactFirstName: 'Tarvel',
  contactLastName: 'Returns',
  contactPhone: '1140000000',
  addressLine: 'Plot 12, Okhla Industrial Area',
  cityName: 'New Delhi',
  state: STATES.find(({ abbr }) => abbr === 'DL'),
  pin: 110020,
  geoLocation: { latitude: 28.5308, longitude: 77.2711 },
};

interface ReturnedItem {
  id: number;
  /** The id of the ordered `Units` of which some or all are returned. */
  salesItemId: number;
  quantity: number;
  photos: ReturnMediaFile[];
  /**
   * This and `rejected` are unset in a new return, and the records pass them on as they are.
   */
  approved?: number;
  rejected?: number;
}

export interface Return {
  readonly id: number;
  /** Made on the customer's device. */
  readonly packageId: string;
  /** In milliseconds. */
  readonly createdAt: number;
  /**
   * A return can be cancelled in any state but "Complete" and "Cancelled".
   */
  status: 'New' | 'Pending' | 'Accepted' | 'Complete' | 'Cancelled';
  reason: ReturnReason;
  deliveryMode: ReturnDeliveryMode;
  /**
   * Fixed when the return is created, and 0 unless Tarvel picks it up.
   */
  shippingFee: number;
  /**
   * Kept for both delivery modes, though the records show the return centre instead when the
   * customer sends the parts.
   */
  pickupAddress: OrderAddress;
  items: ReturnedItem[];
}

/** All units that the customer has ordered, with their order, line, offer and box. */
const unitsOf = ({ orders }: Customer) =>
  orders.flatMap((order) =>
    order.packages
      .flatMap(({ lines }) => lines)
      .flatMap((line) =>
        line.units.map((units) => ({
          order,
          line,
          units,
          offer: units.replacement ?? line.offer,
          box: order.boxes.find(({ id }) => id === units.boxId),
        })),
      ),
  );

/**
 * Searches only this customer's orders, so the id of someone else's units gives 404. The result
 * holds the stored `units` object itself, and callers change the order through it.
 */
function findUnits(customer: Customer, salesItemId: number) {
  const found = unitsOf(customer).find(({ units }) => units.id === salesItemId);
  if (!found) throw new HttpError(404, 'NotFound', 'You have not bought this item');
  return found;
}

/**
 * Orders are appended as they are placed, so reversing the flat list puts the newest first. It
 * reverses the lines within an order as well.
 */
export const findReturnable = (customer: Customer): ReturnableSalesItem[] =>
  unitsOf(customer)
    .toReversed()
    .flatMap(({ order, line, units, offer, box }) => {
      const canReturnQty = countReturnable(units, offer);
      // Units without a box have not been sent, so they can't come back. `flatMap` drops the empty
      // array and keeps a plain object as one element.
      if (!box || canReturnQty === 0) return [];
      // The part is the replacement if one was sent, while the prices below come from the line's
      // charges, which a replacement doesn't change.
      const { part } = offer;
      return {
        salesItemId: units.id,
        canReturnQty,
        orderNumber: order.number,
        partId: part.id,
        partName: part.name,
        partNumber: part.number,
        brandName: part.brandName,
        packQty: part.packQty,
        price: line.charges.price,
        deliveryPrice: line.charges.delivery,
        serviceChargePrice: line.charges.platformFee,
        warehouseId: offer.warehouseId ?? 0,
        warehouseName: offer.sellerName ?? '',
        forwardShipment: box.id,
        forwardShipmentVideo: box.unpackVideo,
        shippingAddress: toDestination(order),
      };
    });

/** The pick-up is free if Tarvel itself has sent all the parts. */
export function getDeliveryOptions(
  customer: Customer,
  { items }: Pick<ReturnDeliveryOptionsRequest, 'items'>,
): Required<ReturnDeliveryOptions> {
  // A single part from another sender makes the whole return cost `COURIER_FEE`, once and not for
  // each item. An empty list counts as free.
  const isFree = items.every(
    ({ salesItemId }) => findUnits(customer, salesItemId).offer.fulfilledByTarvel,
  );
  return {
    TARVEL_PICKUP: { deliveryPrice: isFree ? 0 : COURIER_FEE },
    CUSTOMER_SELF_SHIP: { destAddress: RETURN_CENTRE },
  };
}

/**
 * Replaces the state's abbreviation with its full record, or with undefined if no state has it.
 */
const toAddress = ({ state, ...address }: ReturnPickupAddress): OrderAddress => ({
  ...address,
  state: STATES.find(({ abbr }) => abbr === state),
});

/** Sending the same package again gives the existing return instead of a second one. */
export function createReturn(
  { customers, clock }: Pick<World, 'customers' | 'clock'>,
  customer: Customer,
  request: SalesReturnRequest,
): Return {
  // Comes before the checks and changes, so a repeated request neither raises `returning` twice
  // nor fails because the account has been suspended in the meantime.
  const existing = customer.returns.find(({ packageId }) => packageId === request.id);
  if (existing) return existing;
  if (customer.isBlockedRma) {
    throw new HttpError(409, 'Suspended', 'Self-return option is suspended for your account');
  }
  const reason = RETURN_REASONS.find(({ code }) => code === request.reasonCode);
  if (!reason) throw new HttpError(422, 'ValidationError', 'Choose a reason');

  const wanted = request.items.map(({ salesItemId, qty, photos = [] }) => {
    const { units, offer } = findUnits(customer, salesItemId);
    // The same units may appear in several entries, so their quantities are checked together: with
    // 3 returnable, two entries of 2 make 4 and are refused, though each would pass alone.
    const ofSame = request.items.filter((item) => item.salesItemId === salesItemId);
    if (qty < 1 || sum(ofSame.map((item) => item.qty)) > countReturnable(units, offer)) {
      throw new HttpError(409, 'CannotBeReturned', `${offer.part.name} can’t be returned any more`);
    }
    return { units, qty, photos };
  });
  // A pass of its own, after every item has been checked; otherwise a refusal at the second item
  // would leave the first one marked as returning.
  wanted.forEach(({ units, qty }) => (units.returning = (units.returning ?? 0) + qty));

  const { deliveryMode } = request;
  // The fee is worked out here and not taken from the request. The lookup can't fail, since the
  // same items were found above.
  const { TARVEL_PICKUP } = getDeliveryOptions(customer, request);
  const created: Return = {
    id: customers.newId(),
    packageId: request.id,
    createdAt: clock.now(),
    status: 'New',
    reason,
    deliveryMode,
    shippingFee: deliveryMode === 'TARVEL_PICKUP' ? TARVEL_PICKUP.deliveryPrice : 0,
    pickupAddress: toAddress(request.pickupAddress),
    items: wanted.map(({ units, qty, photos }) => ({
      id: customers.newId(),
      salesItemId: units.id,
      quantity: qty,
      photos,
    })),
  };
  customer.returns.push(created);
  return created;
}

/**
 * For display only: `findReturn` expects the bare id, "17" and not "CDR-17".
 */
export const numberOf = ({ id }: Return) => `CDR-${id}`;

export function findReturn({ returns }: Customer, id: string): Return {
  const found = returns.find((candidate) => String(candidate.id) === id);
  if (!found) throw new HttpError(404, 'NotFound', 'There is no such return');
  return found;
}

export function cancelReturn(customer: Customer, id: string): void {
  const found = findReturn(customer, id);
  // Also keeps a second cancellation from lowering `returning` twice.
  if (found.status === 'Complete' || found.status === 'Cancelled') {
    throw new HttpError(409, 'CannotBeCancelled', 'This return is settled already');
  }
  found.status = 'Cancelled';
  for (const { salesItemId, quantity } of found.items) {
    const { units } = findUnits(customer, salesItemId);
    // Gives back only this return's share: with 3 returning and 2 in this item, 1 stays for
    // another return.
    units.returning = (units.returning ?? 0) - quantity;
    // Units that have not reached "in_return" keep their state.
    if (units.state === 'in_return') units.state = 'delivered';
  }
}

/**
 * Replaces the item's photos, so the caller must pass the full list. The item's id suffices
 * without that of its return, as both are drawn from `customers.newId()`.
 */
export function setPhotos(
  { returns }: Customer,
  { id, photos }: { id: number; photos: ReturnMediaFile[] },
): void {
  const found = returns.flatMap(({ items }) => items).find((item) => item.id === id);
  if (!found) throw new HttpError(404, 'NotFound', 'There is no such returned item');
  found.photos = photos;
}

/**
 * The path shows up as `forwardShipmentVideo`, both for returnable items and in the records of
 * returns.
 */
export function setUnpackVideo({ orders }: Customer, boxId: string, path: string): void {
  const found = orders.flatMap(({ boxes }) => boxes).find(({ id }) => String(id) === boxId);
  if (!found) throw new HttpError(404, 'NotFound', 'There is no such shipment');
  found.unpackVideo = path;
}

/** Every item of every return, the newest first. */
export const toReturnRecords = (customer: Customer): SalesReturn[] =>
  customer.returns.toReversed().flatMap((sent) =>
    sent.items.map(({ id, salesItemId, quantity, photos, approved, rejected }) => {
      // Throws if the units are gone, which would fail the whole list, so ordered units must keep
      // their ids as long as a return refers to them.
      const { order, line, units, offer, box } = findUnits(customer, salesItemId);
      return {
        returnItemId: id,
        returnId: sent.id,
        returnNumber: numberOf(sent),
        orderId: order.id,
        orderItemId: line.id,
        orderItemReference: line.offer.reference,
        partId: offer.part.id,
        partName: offer.part.name,
        partNumber: offer.part.number,
        brandName: offer.part.brandName,
        altNumbers: offer.part.altNumbers ?? [],
        qty: quantity,
        price: line.charges.price,
        deliveryPrice: line.charges.delivery,
        serviceChargePrice: line.charges.platformFee,
        returnStatus: sent.status,
        type: 'RMA',
        reasonCode: sent.reason.code,
        reasonName: sent.reason.name,
        approved,
        rejected,
        boxNumber: order.boxes.find((back) => back.id === units.returnBoxId)?.number,
        deliveryMode: sent.deliveryMode,
        shippingFeeAmount: sent.shippingFee,
        // Where the courier collects the return, or where the customer sends it.
        pickupAddress:
          sent.deliveryMode === 'CUSTOMER_SELF_SHIP' ? RETURN_CENTRE : sent.pickupAddress,
        created: Math.floor(sent.createdAt / 1000),
        seller: offer.sellerName ?? '',
        photos,
        forwardShipmentId: units.boxId ?? 0,
        forwardShipmentVideo: box?.unpackVideo,
      };
    }),
  );
