import type { OrderAddress } from '@/api/records/orders';
import { getContactName } from './getContactName';

/** Who is there when a parcel comes or is fetched. */
export const describeContact = (address: OrderAddress): string =>
  [getContactName(address), address.contactPhone].filter(Boolean).join(' - ');
