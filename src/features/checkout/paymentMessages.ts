import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { PaymentStatus } from '@/api/records/payments';
import { showTimeoutAlert } from '@/store/alertSlice';

export const THANKS = 'Thank You For Your Order!';

/** Followed inside the app, as every link of a message. */
export const MY_ORDERS = '<a href="/u/profile/order/list">My Orders</a>';

export const describePlacedOrder = (number: string) =>
  `Your order #${number} was placed. You can find it in ${MY_ORDERS}.`;
export const describeUnpaidOrder = (number: string) =>
  `Your order #${number} was placed, but it is not paid yet. You can pay for it in ${MY_ORDERS}.`;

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

/** The backend's reason for not having an order paid in this way, or not any more. */
export const getPaymentError = (failure: ApiErrorBody | null) =>
  Number(failure?.status) === 409 ? failure?.detail : undefined;
