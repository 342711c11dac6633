import type { CustomerAddress } from '@/api/records/customer';

const FIELDS = ['address', 'pin', 'phone', 'title', 'first_name', 'last_name', 'gst'] as const;

/** Whether two addresses say the same, one of which may not have been saved yet. */
export const isSameAddress = (one: Partial<CustomerAddress>, other: Partial<CustomerAddress>) =>
  FIELDS.every((field) => String(one[field] ?? '') === String(other[field] ?? ''));
