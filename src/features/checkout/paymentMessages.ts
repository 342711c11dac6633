import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { PaymentStatus } from '@/api/records/payments';
import { showTimeoutAlert } from '@/store/alertSlice';

export const THANKS = 'Thank You For Your Order!';

/** Links in alerts open the app's own screens. */
export const MY_ORDERS = '<a href="/u/profile/order/list">My Orders</a>';

export const describePlacedOrder = (number: string) =>
  `Your order #${number} was placed. You can find it in ${MY_ORDERS}.`;
export const describeUnpaidOrder = (number: string) =>
  `Your order #${number} was placed, but it is not paid yet. You can pay for it in ${MY_ORDERS}.`;

/** The texts for results to which the shop adds no message. */
export const PAYMENT_MESSAGES: Record<PaymentStatus, string> = {
  success: 'Your payment is successful! Order was paid.',
  pending: 'We are processing your payments, please wait for email with payment confirmation',
  failed: 'Your payment was failed! Try again later.',
};

const TYPES = { success: 'success', pending: 'warning', failed: 'error' } as const;

/** Shows the result of a payment as a toast. */
export const showPaymentAlert = (status: PaymentStatus, message = PAYMENT_MESSAGES[status]) =>
  showTimeoutAlert({ type: TYPES[status], message });

/** The shop's reason for refusing a payment with status 409, such as an order that is already paid. */
export const getPaymentError = (failure: ApiErrorBody | null) =>
  Number(failure?.status) === 409 ? failure?.detail : undefined;
