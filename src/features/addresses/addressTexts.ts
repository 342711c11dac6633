import type { CustomerAddress } from '@/api/records/customer';

type Place = Partial<Pick<CustomerAddress, 'address' | 'city' | 'state' | 'pin'>>;

/** An address in one line, as lists show it. */
export const getAddressLine = ({ address, state, city, pin }: Place) =>
  [address, state, city, pin].filter(Boolean).join(', ');

/** The recipient's name and phone number. */
export const getContact = ({ first_name, last_name, phone }: CustomerAddress) =>
  [first_name, last_name, phone && `- ${phone}`].filter(Boolean).join(' ');

/** An address as a search text for the map. */
export const getAddressQuery = ({ address, city, state, pin }: Place) =>
  [address, city, state, pin].join(' ').trim();
