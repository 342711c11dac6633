import type { PaymentStatus } from '@/api/records/payments';

export const PAYMENT_STATUS = {
  PENDING: 'pending',
  SUCCESS: 'success',
  FAILED: 'failed',
} as const satisfies Record<string, PaymentStatus>;
