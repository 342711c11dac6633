/*
 * Remembers confirmed pickup options as one JSON array of ids in device storage, rewritten in full
 * on each confirmation.
 */
import type { DeliveryOption } from '@/api/records/checkout';
import { deviceStorage } from '@/platform/deviceStorage';

type OptionId = DeliveryOption['id'];

const KEY = 'selected_delivery_ids';

function readIds(): OptionId[] {
  try {
    const ids: unknown = JSON.parse(deviceStorage.getString(KEY) ?? '[]');
    return Array.isArray(ids) ? ids : [];
  } catch {
    // Text that isn't valid JSON counts as no confirmations, and the next one overwrites it.
    return [];
  }
}

/** Whether the customer has confirmed this pickup point on this device. */
export const isPickupConfirmed = ({ id }: DeliveryOption) => readIds().includes(id);

export const confirmPickup = ({ id }: DeliveryOption) =>
  deviceStorage.set(KEY, JSON.stringify([...readIds(), id]));
