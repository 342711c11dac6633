/*
 * Places orders for a customer and answers questions about them: their totals, whether they are
 * paid, and which one a key means. `placeOrder` has packages proposed from the current offers,
 * matches each with the delivery option chosen in the request, and only then changes the stock,
 * the cart, the turnover and the list of orders. The lookups by key or id throw an `HttpError`
 * when nothing matches, so callers need no check for a missing result.
 */
import type { CartOffer } from '../../src/api/records/cart';
import type { DeliveryOption, PlaceOrderRequest } from '../../src/api/records/checkout';
import type { CustomerAddress } from '../../src/api/records/customer';
import type { OrderStatus } from '../../src/api/records/orders';
import type { OrderPayment } from '../../src/api/records/payments';
import { HttpError } from '../HttpError';
import type { World } from '../world';
import type { Box, Units } from './boxes';
import { chargesOf, type Charges } from './charges';
import type { Customer } from './Customer';
import { proposePackages } from './packages';
import { sum } from './sum';

export interface OrderedLine {
  id: number;
  /** The offer at the time of the order, with the ordered quantity and the customer's own reference. */
  offer: CartOffer;
  /** For each piece. They don't change when another part is sent instead. */
  charges: Charges;
  /** The pieces of the line, grouped by state. */
  units: Units[];
}

export interface OrderedPackage {
  /**
   * The seller's id, taken over from the proposed package, so it is unique only within one order.
   */
  id: number;
  lines: OrderedLine[];
  deliveryOption: DeliveryOption;
}

export interface Order {
  readonly id: number;
  /**
   * The year and a fresh id, such as "2025/1043". That id is not the order's own `id`, which is
   * drawn separately.
   */
  readonly number: string;
  /** In milliseconds. */
  readonly createdAt: number;
  status: OrderStatus;
  packages: OrderedPackage[];
  /** The addresses at the time of the order. */
  shipping: CustomerAddress;
  billing?: CustomerAddress;
  isDisabledReplacements: boolean;
  /** The newest last. */
  payments: OrderPayment[];
  /**
   * Empty when the order is placed. Units refer to a box by `boxId`, and by `returnBoxId` to one
   * that comes back.
   */
  boxes: Box[];
  /** The member of staff who ordered for the customer. */
  createdBy?: string;
}

/**
 * Prices count for each piece, but service charges once for each line. With lines of 3 × 100 and 1
 * × 50, a delivery of 40 and one service charge of 10, `ordered` is 350 and `grand` is 400.
 */
export function totalsOf({ packages }: Pick<Order, 'packages'>) {
  const offers = packages.flatMap(({ lines }) => lines.map(({ offer }) => offer));
  const ordered = sum(offers.map(({ price, quantity }) => price * quantity));
  const delivery = sum(packages.map(({ deliveryOption }) => deliveryOption.deliveryTotal));
  const serviceCharge = sum(offers.map(({ serviceChargePrice = 0 }) => serviceChargePrice));
  return { ordered, delivery, serviceCharge, grand: ordered + delivery + serviceCharge };
}

/**
 * One successful payment is enough, whatever failed before or after it. An order without payments
 * is unpaid.
 */
export const isPaid = ({ payments }: Order) => payments.some(({ status }) => status === 'success');

/** Whether an order has that id, or that number with ":" for each "/". */
export const isOrder =
  (key: string) =>
  ({ id, number }: Order) =>
    String(id) === key || number === key.replaceAll(':', '/');

export function findOrder({ orders }: Customer, key: string): Order {
  const found = orders.find(isOrder(key));
  if (!found) throw new HttpError(404, 'NotFound', 'There is no such order');
  return found;
}

export function findOwnAddress({ addresses }: Customer, id: number | string): CustomerAddress {
  // Compared as text, because the id may come as a number or a string.
  const found = addresses.find((address) => String(address.id) === String(id));
  if (!found) throw new HttpError(422, 'ValidationError', 'Choose one of your addresses');
  return found;
}

/** Places an order: removes its lines from the cart and its pieces from the sellers' stock. */
export function placeOrder(
  { catalogue, customers, clock }: World,
  customer: Customer,
  { packages, shipping, billing, isDisabledReplacements }: PlaceOrderRequest,
): Order {
  // The request's grouping is dropped here: `proposePackages` groups the offers anew by seller.
  // The request's packages matter again only for their delivery options.
  const wanted = packages.flatMap(({ offers }) => offers);
  if (wanted.length === 0) throw new HttpError(422, 'ValidationError', 'The order is empty');

  const address = findOwnAddress(customer, shipping);
  const proposed = proposePackages(catalogue, wanted, address, clock.now());
  const order: Order = {
    id: customers.newId(),
    number: `${new Date(clock.now()).getFullYear()}/${customers.newId()}`,
    createdAt: clock.now(),
    status: 'New',
    packages: proposed.map(({ id, lines, deliveryOptions }) => {
      // A package without a choice in the request leaves `chosen` undefined; no option then
      // matches, and the order is refused below just as for an unavailable option.
      const chosen = packages.find(({ packageId }) => packageId === id)?.deliveryOption;
      const deliveryOption = deliveryOptions.find((option) => option.id === chosen?.option.id);
      if (!deliveryOption?.isAvailable) {
        throw new HttpError(409, 'CannotBeOrdered', 'Choose another way of delivery');
      }
      // The charges depend on all lines of the package and on its delivery, so they are worked out
      // only once the option is known. All pieces start as a single group.
      const toOrdered = (offer: CartOffer): OrderedLine => ({
        id: customers.newId(),
        offer,
        charges: chargesOf(offer, lines, deliveryOption),
        units: [{ id: customers.newId(), state: 'new', quantity: offer.quantity }],
      });
      return { id, lines: lines.map(toOrdered), deliveryOption };
    }),
    shipping: address,
    billing: billing === undefined ? undefined : findOwnAddress(customer, billing),
    isDisabledReplacements: Boolean(isDisabledReplacements),
    payments: [],
    boxes: [],
  };
  // The addresses, offers and delivery options have been checked by now, so an order refused for
  // one of them leaves the stock, cart and turnover as they were.
  wanted.forEach(({ id, qty }) => catalogue.sell(id, qty));
  const ordered = new Set(wanted.map(({ id }) => id));
  customer.cart = customer.cart.filter(({ offerId }) => !ordered.has(offerId));
  // Only the parts count towards the turnover, not delivery or service charges.
  customer.turnover += totalsOf(order).ordered;
  customer.orders.push(order);
  return order;
}
