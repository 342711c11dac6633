import type { PaymentStatus } from '@/api/records/payments';
import { showTimeoutAlert } from '@/store/alertSlice';

/** What to say where the backend says nothing of its own. */
export const PAYMENT_MESSAGES: Record<PaymentStatus, string> = {
  success: 'Your payment is successful! Order was paid.',
  pending: 'We are processing your payments, please wait for email with payment confirmation',
  failed: 'Your payment was failed! Try again later.',
};

const TYPES = { success: 'success', pending: 'warning', failed: 'error' } as const;

/** Tells the customer in a short message how a payment went. */
export const showPaymentAlert = (status: PaymentStatus, message = PAYMENT_MESSAGES[status]) =>
  showTimeoutAlert({ type: TYPES[status], message });
