/*
 * Supplies the texts of a return that depend on its delivery mode, and formats its address. The
 * three label getters share one lookup, so a mode always gets its texts from the same entry.
 */
import type { OrderAddress } from '@/api/records/orders';
import type { ReturnDeliveryMode } from '@/api/records/returns';
import { getContactName } from '@/features/orders/getContactName';

interface Texts {
  mode: string;
  price: string;
  address: string;
}

/**
 * Record demands an entry for each known mode, while Partial makes other strings possibly
 * undefined, so that the fallback to OTHERS is type-checked.
 */
const TEXTS: Partial<Record<string, Texts>> & Record<ReturnDeliveryMode, Texts> = {
  TARVEL_PICKUP: { mode: 'tarvel courier', price: 'Courier pickup', address: 'Pickup address' },
  CUSTOMER_SELF_SHIP: {
    mode: 'Self shipping',
    price: 'Return delivery',
    address: 'Return destination',
  },
};
const OTHERS: Texts = { mode: '-', price: 'Courier pickup', address: 'Return Address' };

const textsOf = (mode = '') => TEXTS[mode] ?? OTHERS;

export const getReturnDeliveryModeLabel = (mode?: string) => textsOf(mode).mode;
export const getReturnDeliveryPriceLabel = (mode?: string) => textsOf(mode).price;
export const getReturnAddressLabel = (mode?: string) => textsOf(mode).address;

/** An address in up to four lines. */
export function getReturnPickupAddress(address?: OrderAddress): string {
  if (!address) return '-';
  const { contactPhone, addressLine, cityName, pin } = address;
  // Empty parts are dropped before joining, so a missing phone leaves no blank line and a missing
  // state no double comma.
  return [
    getContactName(address),
    contactPhone,
    addressLine,
    [cityName, address.state?.name ?? address.stateName, pin].filter(Boolean).join(', '),
  ]
    .filter(Boolean)
    .join('\n');
}
