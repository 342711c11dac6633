import type { CheckoutPackage, PickupPoint } from '@/api/records/checkout';

/** Whether at least one package is sent to the customer's address. */
export const needsShipping = (packages: CheckoutPackage[]): boolean =>
  packages.some(({ selectedDeliveryOption: { type } }) => type !== 'self-pickup');

/** The pickup point, if the whole order is collected at one. */
export function getPickupPoint(packages: CheckoutPackage[]): PickupPoint | undefined {
  const [first, ...others] = packages.map(({ selectedDeliveryOption }) => selectedDeliveryOption);
  const isTogether = !needsShipping(packages) && others.every(({ id }) => id === first?.id);
  return isTogether ? first?.option?.info : undefined;
}
