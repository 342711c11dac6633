import type { CheckoutPackage, PickupPoint } from '@/api/records/checkout';

/** At least one parcel is sent to the customer's address. */
export const needsShipping = (packages: CheckoutPackage[]): boolean =>
  packages.some(({ selectedDeliveryOption: { type } }) => type !== 'self-pickup');

/** The point where she collects the whole order, if there is one. */
export function getPickupPoint(packages: CheckoutPackage[]): PickupPoint | undefined {
  const [first, ...others] = packages.map(({ selectedDeliveryOption }) => selectedDeliveryOption);
  const isTogether = !needsShipping(packages) && others.every(({ id }) => id === first?.id);
  return isTogether ? first?.option?.info : undefined;
}
