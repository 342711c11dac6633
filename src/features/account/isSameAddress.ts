import type { CustomerAddress } from '@/api/records/customer';

const FIELDS = ['address', 'pin', 'phone', 'title', 'first_name', 'last_name', 'gst'] as const;

/** Whether two addresses have the same content. Ids aren't compared: a new address has none yet. */
export const isSameAddress = (one: Partial<CustomerAddress>, other: Partial<CustomerAddress>) =>
  FIELDS.every((field) => String(one[field] ?? '') === String(other[field] ?? ''));
