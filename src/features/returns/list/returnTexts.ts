import type { OrderAddress } from '@/api/records/orders';
import type { ReturnDeliveryMode } from '@/api/records/returns';

interface Texts {
  mode: string;
  price: string;
  address: string;
}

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
  const { contactFirstName, contactLastName, contactPhone, addressLine, cityName, pin } = address;
  return [
    [contactFirstName, contactLastName].filter(Boolean).join(' '),
    contactPhone,
    addressLine,
    [cityName, address.state?.name ?? address.stateName, pin].filter(Boolean).join(', '),
  ]
    .filter(Boolean)
    .join('\n');
}
