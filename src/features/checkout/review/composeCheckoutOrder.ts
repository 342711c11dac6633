import type { CartOffer } from '@/api/records/cart';
import type {
  CheckoutOrder,
  CheckoutPackage,
  CheckoutTotals,
  DeliveryOption,
  ReviewPackage,
} from '@/api/records/checkout';

/** An order as the customer has reviewed it. */
export interface ReviewedOrder extends CheckoutOrder {
  /** The ids of the cart's lines that no package takes. */
  leftOut: number[];
}

type Sums = Omit<CheckoutTotals, 'deliveryTotal'>;

const add = (a: Sums, b: Sums): Sums => ({
  quantityTotal: a.quantityTotal + b.quantityTotal,
  subTotal: a.subTotal + b.subTotal,
  savingsTotal: a.savingsTotal + b.savingsTotal,
  serviceChargeTotal: a.serviceChargeTotal + b.serviceChargeTotal,
});

const NOTHING: Sums = { quantityTotal: 0, subTotal: 0, savingsTotal: 0, serviceChargeTotal: 0 };

const sumsOf = (line: CartOffer): Sums => ({
  quantityTotal: line.quantity,
  subTotal: line.price * line.quantity,
  savingsTotal: line.safePercent ? (line.mrpPrice - line.price) * line.quantity : 0,
  serviceChargeTotal: line.serviceChargePrice ?? 0,
});

/** The cart lines in a package. The offer ids in the response may be strings. */
function getItems({ offers }: ReviewPackage, lines: CartOffer[]): CartOffer[] {
  const ids = new Set(offers?.map(Number));
  return lines.filter((line) => ids.has(line.id));
}

/** The lines in packages without any delivery option. */
export const getUndeliverable = (proposed: ReviewPackage[], lines: CartOffer[]): CartOffer[] =>
  proposed
    .filter(({ deliveryOptions }) => !deliveryOptions?.length)
    .flatMap((entry) => getItems(entry, lines));

/** The package with its first delivery option chosen, or an empty array if it has no option or no lines. */
function composePackage(proposed: ReviewPackage, lines: CartOffer[]): CheckoutPackage[] {
  const { id, deliveryOptions } = proposed;
  const [selectedDeliveryOption] = deliveryOptions ?? [];
  const items = getItems(proposed, lines);
  if (!deliveryOptions || !selectedDeliveryOption || items.length === 0) return [];
  const { deliveryTotal } = selectedDeliveryOption;
  const sums = items.map(sumsOf).reduce(add, NOTHING);
  return [{ id, items, ...sums, deliveryTotal, deliveryOptions, selectedDeliveryOption }];
}

type Order = Omit<CheckoutOrder, 'deliveryTotal' | 'grandTotal'>;

/** Adds the price of the chosen delivery options to the totals. */
function addDelivery<Reviewed extends Order>(order: Reviewed) {
  const deliveryTotal = order.packages.reduce((total, entry) => total + entry.deliveryTotal, 0);
  const grandTotal = order.subTotal + deliveryTotal + order.serviceChargeTotal;
  return { ...order, deliveryTotal, grandTotal };
}

/** The order as the shop proposes it. */
export function composeCheckoutOrder(
  proposed: ReviewPackage[],
  lines: CartOffer[],
  address: CheckoutOrder['address'],
): ReviewedOrder {
  const packages = proposed.flatMap((entry) => composePackage(entry, lines));
  const sums = packages.reduce(add, NOTHING);
  const taken = new Set(packages.flatMap(({ items }) => items.map(({ id }) => id)));
  const leftOut = lines.map(({ id }) => id).filter((id) => !taken.has(id));
  return addDelivery({ packages, ...sums, address, isDisabledReplacements: false, leftOut });
}

/** The order with another delivery option for one of its packages. */
export const selectDelivery = (
  order: ReviewedOrder,
  packageId: CheckoutPackage['id'],
  option: DeliveryOption,
): ReviewedOrder =>
  addDelivery({
    ...order,
    packages: order.packages.map((entry) =>
      entry.id === packageId
        ? { ...entry, selectedDeliveryOption: option, deliveryTotal: option.deliveryTotal }
        : entry,
    ),
  });

const idsOf = ({ items }: CheckoutPackage) => items.map(({ id }) => id).join();

/** Applies the customer's earlier choices to a new proposal for the same lines, where still available. */
export const keepChoices = (proposed: ReviewedOrder, former: ReviewedOrder): ReviewedOrder =>
  proposed.packages.reduce(
    (order, entry) => {
      const before = former.packages.find((other) => idsOf(other) === idsOf(entry));
      const chosen = entry.deliveryOptions.find(
        ({ id, isAvailable }) => isAvailable && id === before?.selectedDeliveryOption.id,
      );
      return chosen ? selectDelivery(order, entry.id, chosen) : order;
    },
    { ...proposed, isDisabledReplacements: former.isDisabledReplacements },
  );
