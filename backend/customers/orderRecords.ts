/*
 * Turns stored orders into the records that the order pages show: list entries, details, items,
 * active items and shipments. Nothing here changes an order; states, totals and dates are worked
 * out anew on each call. The units of a line are the link between the views: their state decides
 * the tab and the item status, and their box ids decide which shipment they appear in.
 * `contentsOf` does that matching for the shipments here and for the documents elsewhere.
 */
import type { CartOffer } from '../../src/api/records/cart';
import type { CustomerAddress } from '../../src/api/records/customer';
import type {
  ActiveOrderItem,
  OrderAddress,
  OrderDeliveryOption,
  OrderDetails,
  OrderItem,
  OrderListEntry,
  OrdersTabKey,
  SalesItem,
  Shipment,
} from '../../src/api/records/orders';
import { STATES } from '../seeds/locations';
import { countReturnable, type Box, type Units } from './boxes';
import { isPaid, totalsOf, type Order, type OrderedLine, type OrderedPackage } from './orders';
import { sum } from './sum';

const toSeconds = (milliseconds: number) => Math.floor(milliseconds / 1000);

const linesOf = ({ packages }: Order) => packages.flatMap(({ lines }) => lines);
const unitsOf = (order: Order) => linesOf(order).flatMap(({ units }) => units);

/**
 * Counts pieces, not entries, because one entry of `units` can stand for several pieces.
 */
const cancelledQuantityOf = ({ units }: OrderedLine) =>
  sum(units.filter(({ state }) => state === 'cancelled').map(({ quantity }) => quantity));

/** The tab of the orders page that lists an order. */
export function tabOf(order: Order): OrdersTabKey {
  const states = unitsOf(order).map(({ state }) => state);
  if (order.status === 'Cancelled') return 'cancelled';
  if (order.status !== 'Completed') return 'processing';
  // One unit in return is enough to move a completed order to the returns tab, even if the
  // customer keeps the rest.
  return states.some((state) => state === 'in_return' || state === 'returned')
    ? 'returned'
    : 'delivered';
}

const amountDueOf = (order: Order) => (isPaid(order) ? 0 : totalsOf(order).grand);

/**
 * The order is complete only when its slowest package arrives. There must be at least one package,
 * since `Math.max()` without arguments is -Infinity.
 */
const etaOf = ({ packages }: Order) =>
  Math.max(...packages.map(({ deliveryOption }) => deliveryOption.eta));

export function toListEntry(order: Order): OrderListEntry {
  // Return boxes are left out, so that a later return doesn't shift the delivery date. Of two
  // deliveries that arrived at 100 and 250, the list shows 250.
  const arrivals = order.boxes
    .filter(({ isReturn }) => !isReturn)
    .flatMap(({ history }) => history);
  const isDelivered = order.status === 'Completed';
  return {
    id: order.id,
    order_number: order.number,
    status: order.status,
    paid: isPaid(order),
    total: totalsOf(order).grand,
    need_pay_total: amountDueOf(order),
    createdat: toSeconds(order.createdAt),
    estimated_delivery: etaOf(order),
    event_history: isDelivered
      ? [{ eventName: 'FULLY_DELIVERED', date: Math.max(...arrivals.map(({ date }) => date)) }]
      : [],
    items: linesOf(order).map(({ offer }) => ({ partId: offer.part.id })),
    createdBy: order.createdBy,
  };
}

/**
 * The address stores its state by name, while the record needs the entry from `STATES`. A name
 * that isn't in that list gives undefined.
 */
export const toOrderAddress = (address: CustomerAddress): OrderAddress => ({
  contactFirstName: address.first_name ?? '',
  contactLastName: address.last_name ?? '',
  contactPhone: address.phone ?? '',
  addressLine: address.address,
  cityName: address.city,
  state: STATES.find(({ name }) => name === address.state),
  pin: address.pin,
  title: address.title,
  geoLocation: address.geoLocation,
});

/** The delivery address, or null if the customer collects everything. */
export const toDestination = ({ packages, shipping }: Order): OrderAddress | null =>
  packages.every(({ deliveryOption }) => deliveryOption.type === 'self-pickup')
    ? null
    : toOrderAddress(shipping);

const toDeliveryOption = ({ deliveryOption }: OrderedPackage): OrderDeliveryOption => ({
  type: deliveryOption.type,
  name: deliveryOption.name,
  info: deliveryOption.option?.info,
});

export function toDetails(order: Order): OrderDetails {
  const totals = totalsOf(order);
  // Null if everything is collected, and `addresses` below is then null as well. The delivery
  // option below is that of the first package, even if other packages have different ones.
  const shipping = toDestination(order);
  return {
    id: order.id,
    order_number: order.number,
    status: order.status,
    paid: isPaid(order),
    need_pay: amountDueOf(order),
    created_at: toSeconds(order.createdAt),
    ordered_total: totals.ordered,
    delivery_total: totals.delivery,
    service_charge_total: totals.serviceCharge,
    grand_total: totals.grand,
    isDisabledReplacements: order.isDisabledReplacements,
    createdBy: order.createdBy,
    addresses: shipping && { shipping },
    delivery_option: order.packages[0] && toDeliveryOption(order.packages[0]),
  };
}

const partFactsOf = ({ part }: CartOffer) => ({
  part_id: part.id,
  part_name: part.name,
  number: part.number,
  alt_numbers: part.altNumbers ?? [],
  brand_name: part.brandName,
});

/**
 * A replaced unit shows the part that was sent instead, but keeps the charges of the line as
 * ordered, so the sums still match the order's total.
 */
function toSalesItem(
  { boxes }: Order,
  { offer: ordered, charges }: OrderedLine,
  units: Units,
  eta: number,
) {
  const { state, quantity, returnBoxId, boxId } = units;
  const offer = units.replacement ?? ordered;
  // Units that aren't in a box yet find none, which leaves the invoice id and the video undefined.
  const box = boxes.find(({ id }) => id === boxId);
  // Makes a label of the state: 'looking_for_supplier' becomes 'Looking for supplier'.
  const name = state.replaceAll('_', ' ');
  return {
    ...partFactsOf(offer),
    sales_item_id: units.id,
    qty: quantity,
    price: charges.price,
    delivery_price: charges.delivery,
    service_charge_price: charges.platformFee,
    packQty: offer.part.packQty,
    state: name.charAt(0).toUpperCase() + name.slice(1),
    warehouse_id: offer.warehouseId ?? 0,
    warehouse_name: offer.sellerName ?? '',
    estimated_delivery: eta,
    able_return: countReturnable(units, offer),
    forward_shipment_id: boxId,
    reverse_shipment_id: returnBoxId,
    invoice_id: box?.invoice?.id,
    forwardShipmentVideo: box?.unpackVideo,
  } satisfies SalesItem;
}

/**
 * States in which a unit no longer holds its line open. A unit on its way back counts too, as it
 * has been delivered before.
 */
const FINAL_STATES = ['delivered', 'cancelled', 'in_return', 'returned'];

function statusOf({ status }: Order, line: OrderedLine) {
  // This comes first because 'cancelled' is also a final state. Of 5 pieces, 5 cancelled give
  // 'Cancelled', while 2 cancelled and 3 delivered give 'Completed'. With one still packed, the
  // line has the order's status.
  if (cancelledQuantityOf(line) === line.offer.quantity) return 'Cancelled';
  return line.units.every(({ state }) => FINAL_STATES.includes(state)) ? 'Completed' : status;
}

export const toOrderItems = (order: Order): OrderItem[] =>
  order.packages.flatMap((parcel) =>
    parcel.lines.map((line): OrderItem => {
      const { offer, units } = line;
      const details: OrderItem['item_details'] = {};
      for (const entry of units) {
        // Show new units as in work once the order is being processed.
        const isWorkedOn = entry.state === 'new' && order.status !== 'New';
        const state = isWorkedOn ? 'in_work' : entry.state;
        // The unit is copied with the state to show, so the stored one remains 'new'.
        const salesItem = toSalesItem(order, line, { ...entry, state }, parcel.deliveryOption.eta);
        // Several entries can have the same state, for instance when only some of them were
        // replaced, so each state holds a list.
        details[state] = [...(details[state] ?? []), salesItem];
      }
      return {
        ...partFactsOf(offer),
        id: line.id,
        qty: offer.quantity,
        cancelled_qty: cancelledQuantityOf(line),
        price: offer.price,
        status: statusOf(order, line),
        created_at: new Date(order.createdAt).toISOString(),
        dispatch_days: offer.deliveryDispatchDays,
        logistic_days: offer.deliveryLogisticDays,
        estimated_delivery: parcel.deliveryOption.eta,
        delivery_option: toDeliveryOption(parcel),
        reference: offer.reference,
        item_details: details,
      };
    }),
  );

export const toActiveItems = (order: Order): ActiveOrderItem[] =>
  linesOf(order).map((line) => ({
    order_number: order.number,
    part_name: line.offer.part.name,
    number: line.offer.part.number,
    brand_name: line.offer.part.brandName,
    qty: line.offer.quantity,
    price: line.offer.price,
    status: statusOf(order, line),
    main_image: line.offer.part.image,
    createdat: new Date(order.createdAt).toISOString(),
    dispatch_days: line.offer.deliveryDispatchDays,
    logistic_days: line.offer.deliveryLogisticDays,
  }));

/**
 * The part comes from the replacement if there is one, while the reference and the charges stay
 * those of the ordered line.
 */
function toBoxItem(
  { id, offer, charges }: Pick<OrderedLine, 'id' | 'offer' | 'charges'>,
  orderNumber: string,
  { quantity, replacement = offer }: Pick<Units, 'quantity' | 'replacement'>,
) {
  return {
    partId: replacement.part.id,
    partName: replacement.part.name,
    brandName: replacement.part.brandName,
    number: replacement.part.number,
    altNumbers: replacement.part.altNumbers ?? [],
    qty: quantity,
    orderNumber,
    orderItemId: id,
    reference: offer.reference,
    price: charges.price,
    deliveryPrice: charges.delivery,
    serviceCharge: charges.platformFee,
  };
}

/**
 * A returned unit has two box ids and so belongs both to the box that brought it and to the one
 * that takes it back.
 */
const isIn = (box: Box) => (units: Units) => [units.boxId, units.returnBoxId].includes(box.id);

/** What a box holds of its own order. */
export const contentsOf = (box: Box, order: Order) =>
  linesOf(order).flatMap((line) => line.units.filter(isIn(box)).map((units) => ({ line, units })));

export const toShipments = (order: Order): Shipment[] =>
  order.boxes.map((box) => {
    const { isReturn, alsoHolds, seller } = box;
    const own = contentsOf(box, order).map(({ line, units }) =>
      toBoxItem(line, order.number, units),
    );
    // A box can carry one piece of another order. It keeps its own order number, by which readers
    // can tell it from this order's pieces.
    const others = alsoHolds
      ? [toBoxItem(alsoHolds.line, alsoHolds.orderNumber, { quantity: 1 })]
      : [];
    // Any unit in the box leads to the package it was ordered in, and so to its delivery option.
    // If none matches, the box is shown as 'standard'.
    const parcel = order.packages.find(({ lines }) =>
      lines.some(({ units }) => units.some(isIn(box))),
    );
    // For returns, the pickup address gives the state as plain text in `stateName`. The `state:
    // undefined` must follow the spread address, or the entry from `STATES` would remain.
    return {
      id: box.id,
      reference: box.number,
      reverse: isReturn,
      status: box.status,
      history: box.history,
      createdAt: box.history[0]?.date ?? 0,
      shipment_eta: etaOf(order),
      sellerName: seller.name,
      carrier: { name: 'Bluebird Couriers' },
      trackNumber: `BB${box.id}00IN`,
      provider: 'clickpost',
      invoiceInfo: box.invoice && { id: box.invoice.id },
      ...(isReturn && {
        optionalInfo: { reasonName: 'The part does not fit my car' },
        pickupAddress: {
          ...toOrderAddress(order.shipping),
          state: undefined,
          stateName: order.shipping.state,
        },
      }),
      boxes: [
        {
          box_id: box.id,
          deliveryOption: parcel ? toDeliveryOption(parcel) : { type: 'standard' },
          items: [...own, ...others],
        },
      ],
    };
  });
