import type { CheckoutOrder, PlaceOrderRequest } from '@/api/records/checkout';

export const toPlaceOrderRequest = ({
  packages,
  address: { shipping, billing },
  isDisabledReplacements,
}: CheckoutOrder): PlaceOrderRequest => ({
  packages: packages.map(({ id, items, selectedDeliveryOption }) => ({
    packageId: id,
    offers: items.map((line) => ({ id: line.id, qty: line.quantity, reference: line.reference })),
    deliveryOption: {
      type: selectedDeliveryOption.type,
      option: { id: selectedDeliveryOption.id },
    },
  })),
  shipping: shipping.id,
  ...(isDisabledReplacements && { isDisabledReplacements }),
  ...(billing?.id && { billing: billing.id }),
});
