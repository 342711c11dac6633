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

/** Asks what it costs to fetch a package. Nothing can be asked without a whole address. */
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

/** Makes a return of a package, which can't be sent without a whole address either. */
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
