import type { CustomerAddress } from '@/api/records/customer';

type Place = Partial<Pick<CustomerAddress, 'address' | 'city' | 'state' | 'pin'>>;

/** An address in one line, as lists show it. */
export const getAddressLine = ({ address, state, city, pin }: Place) =>
  [address, state, city, pin].filter(Boolean).join(', ');

/** Who gets the parcels that go there. */
export const getContact = ({ first_name, last_name, phone }: CustomerAddress) =>
  [first_name, last_name, phone && `- ${phone}`].filter(Boolean).join(' ');

/** An address as the map is asked for it. */
export const getAddressQuery = ({ address, city, state, pin }: Place) =>
  [address, city, state, pin].join(' ').trim();
