import type { PaymentStatus } from '@/api/records/payments';

/** How a payment ended, and how the page after it greets the customer. */
export const PAYMENT_STATUS = {
  PENDING: 'pending',
  SUCCESS: 'success',
  FAILED: 'failed',
} as const satisfies Record<string, PaymentStatus>;
