import type { OrderStatus, SalesItemState } from '../../src/api/records/orders';
import { seedIds } from './seedIds';

const { parts } = seedIds;

export interface LineSeed {
  part: number;
  /** How many units are in which state. */
  units: Partial<Record<SalesItemState, number>>;
  /** How many of the returned units the seller rejected. */
  rejected?: number;
  /** Another part is sent in its place. */
  replacement?: number;
  /** The catalogue doesn't have it any more. */
  isGone?: true;
  /** The status of the box, if it doesn't follow from the units' state. */
  box?: string;
  /** A part of the next older order that is sent in the same box. */
  alsoHolds?: number;
}

export interface OrderSeed {
  status: OrderStatus;
  /** The way it was paid; unpaid without it. */
  paidBy?: 'Razorpay' | 'Paytm' | 'Bank Transfer' | 'Tarvel Wallet';
  isPickedUp?: true;
  isDisabledReplacements?: true;
  createdBy?: string;
  reference?: string;
  lines: LineSeed[];
}

/** Orders that tests and developers look for. The newest first. */
const SPECIAL_ORDERS = {
  unpaid: {
    status: 'New',
    lines: [
      { part: parts.ordinary, units: { new: 2 } },
      { part: parts.withDisabledOffer, units: { new: 1 } },
    ],
  },
  /** Already being worked on, although the bank hasn't confirmed the payment yet. */
  unpaidInWork: {
    status: 'Processing',
    createdBy: 'Tarvel',
    lines: [
      { part: parts.soldInFours, units: { in_work: 4 } },
      { part: parts.fittingEveryCar, units: { in_work: 2, cancel_requested: 1 } },
    ],
  },
  /**
   * One line has units in many states. In the other, another part is sent instead of the ordered
   * one.
   */
  inManyStates: {
    status: 'Processing',
    paidBy: 'Razorpay',
    isDisabledReplacements: true,
    reference: 'For the white Swift of Mr Kulkarni',
    lines: [
      {
        part: parts.ofSearchExample,
        units: {
          in_work: 1,
          packed: 2,
          dispatched: 3,
          delivered: 2,
          cancelled: 1,
          looking_for_supplier: 1,
          in_return: 1,
          delivery_rejected: 1,
        },
      },
      { part: parts.withMaskedNumber, units: { dispatched: 1 }, replacement: parts.ordinary },
    ],
  },
  pickedUp: {
    status: 'Processing',
    paidBy: 'Paytm',
    isPickedUp: true,
    lines: [{ part: parts.ordinary, units: { ready_for_pickup: 2 } }],
  },
  /** Has boxes in every status that a delivery can have. */
  inManyBoxes: {
    status: 'Processing',
    paidBy: 'Tarvel Wallet',
    lines: [
      { part: parts.ordinary, units: { packed: 1 }, box: 'New' },
      { part: parts.soldInFours, units: { preparing_to_dispatch: 4 }, box: 'Manifested' },
      { part: parts.damaged, units: { dispatched: 1 }, box: 'Dispatched' },
      { part: parts.withMaskedNumber, units: { dispatched: 1 }, box: 'Claimed Lost' },
      { part: parts.withTwoInStock, units: { delivery_rejected: 1 }, box: 'RTO' },
      { part: parts.withDisabledOffer, units: { delivery_rejected: 1 }, box: 'RTO Delivered' },
      { part: parts.notReturnable, units: { looking_for_supplier: 1 }, box: 'Lost' },
      { part: parts.fittingEveryCar, units: { delivered: 2 }, alsoHolds: parts.ordinary },
    ],
  },
  /** For ordering the same parts again: one is no longer sold, another has no offer at the moment. */
  toRepeat: {
    status: 'Completed',
    paidBy: 'Bank Transfer',
    lines: [
      { part: parts.ordinary, units: { delivered: 2 } },
      { part: parts.withoutOffers, units: { delivered: 1 } },
      { part: parts.damaged, units: { delivered: 1 }, isGone: true },
      { part: parts.soldInFours, units: { delivered: 8 } },
    ],
  },
} satisfies Record<string, OrderSeed>;

const PLAIN_ORDERS: [count: number, order: Omit<OrderSeed, 'lines'>, state: SalesItemState][] = [
  [9, { status: 'Processing', paidBy: 'Razorpay' }, 'dispatched'],
  [21, { status: 'Completed', paidBy: 'Paytm' }, 'delivered'],
  [6, { status: 'Completed', paidBy: 'Razorpay' }, 'in_return'],
  [6, { status: 'Completed', paidBy: 'Razorpay' }, 'returned'],
  [11, { status: 'Cancelled' }, 'cancelled'],
];

/** The number of parts in ordinary orders. Some have more than an order's card shows. */
const LINES = [1, 2, 4, 1, 3, 6];

function createPlainOrders(partIds: number[]): OrderSeed[] {
  const kinds = PLAIN_ORDERS.flatMap(([count, order, state]) =>
    Array.from({ length: count }, () => ({ order, state })),
  );
  return kinds.map(({ order, state }, index) => {
    const start = (7 * index) % (partIds.length - Math.max(...LINES));
    const ordered = partIds.slice(start, start + (LINES[index % LINES.length] ?? 1));
    return {
      ...order,
      lines: ordered.map((part, place) => ({
        part,
        units: { [state]: 1 + (index % 3) },
        rejected: state === 'returned' ? place % 2 : 0,
      })),
    };
  });
}

/** Every tab of the orders page is filled for more than one page. The newest first. */
export const createOrderSeeds = (partIds: number[]): OrderSeed[] => [
  ...Object.values(SPECIAL_ORDERS),
  ...createPlainOrders(partIds),
];

const NEWEST_NUMBER = 80_417;

export const orderNumberOf = (place: number) => String(NEWEST_NUMBER - place);

/** The numbers of the orders above, by what is special about them. */
export const ORDER_NUMBERS = Object.fromEntries(
  Object.keys(SPECIAL_ORDERS).map((name, place) => [name, orderNumberOf(place)]),
) as Record<keyof typeof SPECIAL_ORDERS, string>;
