/*
 * Turns the order seeds into full orders with offers, boxes, charges, payments and refunds. For
 * each seed, the lines come first and fill the order's shared list of boxes as they are made; the
 * delivery option is then chosen from all their offers, and only after that can charges, totals
 * and refunds be worked out. Times inside are in seconds, while an order's own createdAt is in
 * milliseconds.
 */
import type { CartOffer } from '../../src/api/records/cart';
import type { DeliveryOption } from '../../src/api/records/checkout';
import type { CustomerAddress } from '../../src/api/records/customer';
import type { SalesItemState } from '../../src/api/records/orders';
import type { OrderPayment, Refund } from '../../src/api/records/payments';
import type { Catalogue } from '../catalogue/Catalogue';
import { createOffer } from '../catalogue/offers';
import type { Box, Units } from '../customers/boxes';
import { toCartOffer } from '../customers/cart';
import { chargesOf, totalOf } from '../customers/charges';
import type { Customers } from '../customers/Customers';
import { totalsOf, type Order, type OrderedLine, type OrderedPackage } from '../customers/orders';
import { standardPriceOf } from '../customers/packages';
import { sum } from '../customers/sum';
import { createOrderSeeds, orderNumberOf, type LineSeed, type OrderSeed } from './orders';
import { FIRST_PART_ID } from './parts';
import { PICKUP_POINTS } from './pickupPoints';

/** In seconds. */
const DAY = 24 * 60 * 60;
/** The price of ordered parts that nobody offers any more, in paise. */
const OLD_PRICE = 45_000;

/** The status of the box that holds units in the given state. Units in other states have no box yet. */
const BOX_STATUSES: Partial<Record<SalesItemState, string>> = {
  packed: 'New',
  preparing_to_dispatch: 'Manifested',
  ready_for_pickup: 'Manifested',
  dispatched: 'Dispatched',
  delivered: 'Delivered',
  in_return: 'Delivered',
  returned: 'Delivered',
  delivery_rejected: 'RTO',
};

/**
 * States missing here have no return box. Units in these two states also have an outgoing box,
 * from BOX_STATUSES.
 */
const RETURN_BOX_STATUSES: Partial<Record<SalesItemState, string>> = {
  in_return: 'Request sent',
  returned: 'Delivered',
};

/** The statuses that a box had before its current one. For all others: New, Manifested, Dispatched. */
const EARLIER_STATUSES: Record<string, string[] | undefined> = {
  New: [],
  'Request sent': ['New'],
  Manifested: ['New'],
  Dispatched: ['New', 'Manifested'],
  'RTO Delivered': ['New', 'Manifested', 'Dispatched', 'RTO'],
};

interface World {
  catalogue: Catalogue;
  customers: Customers;
}

/** The fields of an order that are needed to create its lines. */
interface OrderContext {
  shipping: CustomerAddress;
  createdAt: number;
  /**
   * One array for the whole order: createLine appends to it, and its length staggers the boxes of
   * later lines.
   */
  boxes: Box[];
  /**
   * The number of the next older order, to which a foreign part in one of the boxes is said to
   * belong.
   */
  olderOrder: string;
}

function toOffer(
  { catalogue }: World,
  { shipping }: OrderContext,
  partId: number,
  quantity: number,
): CartOffer {
  const part = catalogue.part(partId);
  if (!part) throw new Error(`The seeds hold no part ${partId}`);
  const offer = createOffer(part, 0, catalogue.sellers, String(shipping.pin));
  // A price of 0 is replaced too, which ?? would let through.
  return toCartOffer({ ...offer, price: offer.price || OLD_PRICE }, quantity, '');
}

/** Creates the only line of another order, which therefore bears the whole delivery price. */
function createOnlyLine({ customers }: World, offer: CartOffer) {
  const parcel = [offer];
  const delivery = { deliveryTotal: standardPriceOf(parcel, parcel) };
  return { id: customers.newId(), offer, charges: chargesOf(offer, parcel, delivery) };
}

function createBox({ customers }: World, offer: CartOffer, status: string, from: number): Box {
  const id = customers.newId();
  // An empty list, as for New, is kept; only statuses without an entry get the three default
  // steps.
  const statuses = [...(EARLIER_STATUSES[status] ?? ['New', 'Manifested', 'Dispatched']), status];
  // Steps lie half a day apart, so a Delivered box is New at the start, Manifested after 12 hours,
  // Dispatched after 24 and Delivered after 36.
  return {
    id,
    number: `BX${id}`,
    isReturn: false,
    status,
    history: statuses.map((to, step) => ({ to, date: from + (step * DAY) / 2 })),
    seller: { id: offer.sellerId ?? 0, name: offer.sellerName ?? '' },
  };
}

/**
 * Leaves out the charges, which depend on the offers of all lines in the order.
 */
function createLine(
  world: World,
  order: OrderContext,
  line: LineSeed,
): Omit<OrderedLine, 'charges'> {
  const { customers } = world;
  const quantities = Object.entries(line.units) as [SalesItemState, number][];
  // The offer covers the units in all states: 2 delivered and 1 returned make a quantity of 3.
  const total = sum(quantities.map(([, quantity]) => quantity));
  const offer = toOffer(world, order, line.part, total);
  // Has to follow toOffer, which needs the real id to find the part.
  if (line.isGone) offer.part.id = FIRST_PART_ID - 1;
  // Each box already in the order delays this line by an hour. The value is fixed before the line
  // adds its own boxes, so these start together.
  const from = order.createdAt + order.boxes.length * 3600;

  const send = (status: string | undefined) => {
    if (!status) return undefined;
    const box = createBox(world, offer, status, from);
    const other = line.alsoHolds && toOffer(world, order, line.alsoHolds, 1);
    order.boxes.push({
      ...box,
      invoice: { id: customers.newId(), number: `INV-${box.id}` },
      alsoHolds: other
        ? { orderNumber: order.olderOrder, line: createOnlyLine(world, other) }
        : undefined,
    });
    return box.id;
  };
  const takeBack = (status: string | undefined) => {
    if (!status) return undefined;
    // Three days on, the outgoing box has long reached its last status, at most two days after its
    // start.
    const box = createBox(world, offer, status, from + 3 * DAY);
    order.boxes.push({ ...box, isReturn: true });
    return box.id;
  };
  // Units in each state get their own box. The outgoing one is made before the return box, and
  // line.box overrides the status for every state of the line, even one that would otherwise have
  // no box.
  const units = quantities.map(([state, quantity]): Units => ({
    id: customers.newId(),
    state,
    quantity,
    rejected: line.rejected,
    replacement: line.replacement ? toOffer(world, order, line.replacement, quantity) : undefined,
    boxId: send(line.box ?? BOX_STATUSES[state]),
    returnBoxId: takeBack(RETURN_BOX_STATUSES[state]),
  }));
  return { id: customers.newId(), offer, units };
}

/** Cancelled and returned units are refunded, except those that the seller rejected. */
const refundOf = (packages: OrderedPackage[]) =>
  sum(
    packages
      .flatMap(({ lines }) => lines)
      .flatMap(({ charges, units }) =>
        units
          .filter(({ state }) => state === 'cancelled' || state === 'returned')
          .map(({ quantity, rejected = 0 }) => (quantity - rejected) * totalOf(charges)),
      ),
  );

function createPayment(
  id: number,
  method: OrderSeed['paidBy'],
  packages: OrderedPackage[],
  at: number,
): OrderPayment[] {
  if (!method) return [];
  const facts = { status: 'success', createdat: at, updatedat: at + 600 } as const;
  // With 3 units returned, 1 of them rejected and charges of 500 per unit, this gives (3 - 1) *
  // 500 = 1000.
  const refund = refundOf(packages);
  const refundRecord: Refund = {
    ...facts,
    transaction_id: `refund_${id}`,
    total: refund,
    updatedat: at + 3 * DAY,
  };
  // The refund record is attached only if there is money to give back; otherwise the list stays
  // empty.
  return [
    {
      ...facts,
      id,
      payment_method: method,
      transaction_id: `pay_${id}`,
      total: totalsOf({ packages }).grand,
      refunds: refund > 0 ? [refundRecord] : [],
    },
  ];
}

function getDelivery(isPickedUp: boolean, eta: number, offers: CartOffer[]): DeliveryOption {
  const [point] = PICKUP_POINTS;
  const common = { isAvailable: true, eta };
  // Without any pickup point, even a picked-up order falls back to standard delivery.
  return isPickedUp && point
    ? {
        ...common,
        id: `pickup-${point.id}`,
        type: 'self-pickup',
        name: `Self Pickup, ${point.name}`,
        deliveryTotal: 0,
        option: { info: point },
      }
    : {
        ...common,
        id: 'standard',
        type: 'standard',
        name: 'Standard Delivery',
        deliveryTotal: standardPriceOf(offers, offers),
      };
}

/** Orders in every state, the newest last. */
export function createOrders(world: World, shipping: CustomerAddress, now: number): Order[] {
  const { catalogue, customers } = world;
  const createOrder = (seed: OrderSeed, place: number): Order => {
    // Place 0 is one day old, place 1 three days, place 2 five, so a higher place means an older
    // order.
    const createdAt = Math.floor(now / 1000) - DAY * (1 + 2 * place);
    const boxes: Box[] = [];
    const context = { shipping, createdAt, boxes, olderOrder: orderNumberOf(place + 1) };
    const linesWithoutCharges = seed.lines.map((line) => createLine(world, context, line));
    const offers = linesWithoutCharges.map(({ offer }) => offer);
    // The lines hold this same offer object, so the reference shows up in the first line as well.
    if (offers[0] && seed.reference) offers[0].reference = seed.reference;
    const deliveryOption = getDelivery(Boolean(seed.isPickedUp), createdAt + 6 * DAY, offers);
    // A second pass, since each line's charges take in all offers and the delivery option.
    const lines = linesWithoutCharges.map((line) => ({
      ...line,
      charges: chargesOf(line.offer, offers, deliveryOption),
    }));
    const packages = [{ id: customers.newId(), lines, deliveryOption }];
    return {
      id: customers.newId(),
      number: orderNumberOf(place),
      createdAt: createdAt * 1000,
      status: seed.status,
      packages,
      shipping,
      isDisabledReplacements: Boolean(seed.isDisabledReplacements),
      payments: createPayment(customers.newId(), seed.paidBy, packages, createdAt),
      boxes,
      createdBy: seed.createdBy,
    };
  };
  const partIds = catalogue.ranked.slice(0, 60).map(({ id }) => id);
  // The index from map becomes the place, so orders are made from the newest to the oldest and
  // then turned round.
  return createOrderSeeds(partIds).map(createOrder).toReversed();
}
