import type { GeoPoint } from '@/api/records/customer';
import type { OrderAddress } from '@/api/records/orders';
import type { Paise } from '@/api/records/parts';
import type {
  CreatedSalesReturn,
  ReturnDeliveryMode as Mode,
  ReturnDeliveryOptions,
} from '@/api/records/returns';
import { getContactName } from '@/features/orders/getContactName';
import { ReturnDeliveryMode } from '@/features/orders/ReturnDeliveryMode';
import type { ReturnsPackage } from '../ReturnsPackage';

/** The details to show of a return that was just created. */
export interface CreatedReturnSummary extends CreatedSalesReturn {
  itemsCount: number;
  totalQty: number;
  deliveryMode: Mode;
  tarvelCourierPrice?: Paise;
  pickupAddress?: string;
  destAddress?: string;
  geoLocation?: GeoPoint;
}

const describePlace = ({ addressLine, cityName, state, pin }: OrderAddress) =>
  [addressLine, cityName, `${state?.name ?? ''} ${pin}`].filter(Boolean).join(', ');

/** Returns undefined if the response lacks the return's id or number. */
export function summarise(
  { id, number }: Partial<CreatedSalesReturn>,
  { items, address, deliveryMode = ReturnDeliveryMode.TARVEL_PICKUP }: ReturnsPackage,
  options?: ReturnDeliveryOptions,
): CreatedReturnSummary | undefined {
  if (!id || !number) return undefined;
  const facts = {
    id,
    number: String(number),
    itemsCount: items.length,
    totalQty: items.reduce((sum, { qty }) => sum + qty, 0),
    deliveryMode,
    tarvelCourierPrice: options?.TARVEL_PICKUP?.deliveryPrice,
  };
  if (deliveryMode === ReturnDeliveryMode.TARVEL_PICKUP) {
    const lines = address && [
      getContactName(address),
      address.contactPhone,
      describePlace(address),
    ];
    return { ...facts, pickupAddress: lines?.filter(Boolean).join('\n') };
  }
  const destination = options?.CUSTOMER_SELF_SHIP?.destAddress;
  return {
    ...facts,
    destAddress: destination && describePlace(destination),
    geoLocation: destination?.geoLocation,
  };
}
