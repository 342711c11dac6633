import type { OrderAddress } from '@/api/records/orders';
import { getContactName } from './getContactName';

/** The name and phone number of an address's contact, such as "Vikram - 9822054321". */
export const formatContact = (address: OrderAddress): string =>
  [getContactName(address), address.contactPhone].filter(Boolean).join(' - ');
