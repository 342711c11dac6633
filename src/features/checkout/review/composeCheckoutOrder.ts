import type { CartOffer } from '@/api/records/cart';
import type {
  CheckoutOrder,
  CheckoutPackage,
  CheckoutTotals,
  DeliveryOption,
  ReviewPackage,
} from '@/api/records/checkout';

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

/** The package with the first of its ways of delivery. One that has none can't be ordered. */
function composePackage(
  { id, offers, deliveryOptions }: ReviewPackage,
  lines: CartOffer[],
): CheckoutPackage[] {
  const [selectedDeliveryOption] = deliveryOptions;
  if (!selectedDeliveryOption) return [];
  const items = lines.filter((line) => offers.includes(line.id));
  const { deliveryTotal } = selectedDeliveryOption;
  const sums = items.map(sumsOf).reduce(add, NOTHING);
  return [{ id, items, ...sums, deliveryTotal, deliveryOptions, selectedDeliveryOption }];
}

type Order = Omit<CheckoutOrder, 'deliveryTotal' | 'grandTotal'>;

/** Delivery costs what the chosen options cost. */
function addDelivery<Reviewed extends Order>(order: Reviewed) {
  const deliveryTotal = order.packages.reduce((total, entry) => total + entry.deliveryTotal, 0);
  const grandTotal = order.subTotal + deliveryTotal + order.serviceChargeTotal;
  return { ...order, deliveryTotal, grandTotal };
}

/** The order as the backend proposes it. */
export function composeCheckoutOrder(
  proposed: ReviewPackage[],
  lines: CartOffer[],
  address: CheckoutOrder['address'],
): CheckoutOrder {
  const packages = proposed.flatMap((entry) => composePackage(entry, lines));
  const sums = packages.reduce(add, NOTHING);
  return addDelivery({ packages, ...sums, address, isDisabledReplacements: false });
}

/** The order with another way of delivery for one of its packages. */
export const selectDelivery = (
  order: CheckoutOrder,
  packageId: CheckoutPackage['id'],
  option: DeliveryOption,
): CheckoutOrder =>
  addDelivery({
    ...order,
    packages: order.packages.map((entry) =>
      entry.id === packageId
        ? { ...entry, selectedDeliveryOption: option, deliveryTotal: option.deliveryTotal }
        : entry,
    ),
  });
