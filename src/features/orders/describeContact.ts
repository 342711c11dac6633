import type { OrderAddress } from '@/api/records/orders';

/** Who is there when a parcel comes or is fetched. */
export const describeContact = ({
  contactFirstName,
  contactLastName,
  contactPhone,
}: OrderAddress) => `${contactFirstName} ${contactLastName} - ${contactPhone}`;
