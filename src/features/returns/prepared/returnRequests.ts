import type {
  ReturnDeliveryOptionsRequest,
  ReturnPickupAddress,
  SalesReturnRequest,
} from '@/api/records/returns';
import { ReturnDeliveryMode } from '@/features/orders/ReturnDeliveryMode';
import type { ReturnsPackage } from '../ReturnsPackage';

function toPickupAddress(address: ReturnsPackage['address']): ReturnPickupAddress | undefined {
  const state = address?.state?.abbr;
  return address && typeof state === 'string' ? { ...address, state } : undefined;
}

/**
 * The body of the request for a package's delivery options. Undefined if the address is missing or
 * incomplete.
 */
export function getDeliveryPriceCalculatorPayload(
  prepared: ReturnsPackage,
): ReturnDeliveryOptionsRequest | undefined {
  const pickupAddress = toPickupAddress(prepared.address);
  return (
    pickupAddress && {
      customerId: prepared.customerId,
      pickupAddress,
      items: prepared.items.map(({ salesItemId, qty }) => ({ salesItemId, qty })),
    }
  );
}

/** The body of the request that creates a return. Undefined if the address is missing or incomplete. */
export function getCreateSalesReturnPayload(
  prepared: ReturnsPackage,
): SalesReturnRequest | undefined {
  const pickupAddress = toPickupAddress(prepared.address);
  return (
    pickupAddress && {
      id: prepared.id,
      customerId: prepared.customerId,
      pickupAddress,
      reasonCode: prepared.reasonCode,
      note: prepared.note,
      deliveryMode: prepared.deliveryMode ?? ReturnDeliveryMode.TARVEL_PICKUP,
      items: prepared.items.map((item) => ({
        salesItemId: item.salesItemId,
        qty: item.qty,
        forwardShipmentId: item.forwardShipment,
        modification: item.modification,
        vin: item.vin || undefined,
        photos: item.photos,
      })),
    }
  );
}
