/*
 * Takes payments for orders and reports how they went. `payOrder` first checks the provider and
 * the order, then either settles the payment itself or registers a callback with `payments.expect`
 * for the provider's answer. Both ways record a payment through `receive`, which also moves a paid
 * order from 'New' to 'Processing'. `processPayment` only looks up what was recorded, so a payment
 * counts as failed until its callback has run.
 */
import type {
  OrderPayment,
  PaymentResult,
  PaymentStatus,
  PayOrderResult,
} from '../../src/api/records/payments';
import { HttpError } from '../HttpError';
import type { World } from '../world';
import type { Customer } from './Customer';
import { isPaid, totalsOf, type Order } from './orders';
import { paymentProvidersFor } from './paymentProviders';

/** What the app reports of a payment: Razorpay's record, or Paytm's. */
export interface PaymentReport {
  paymentCanceled?: boolean;
  payload?: { payment: { entity: { id: string } } };
  TXNID?: string;
}

const MESSAGES: Record<PaymentStatus, string> = {
  success: 'Your payment is successful! Order was paid.',
  pending: 'We are processing your payments, please wait for email with payment confirmation',
  failed: 'We have not received your payment',
};

function checkPayable(order: Order) {
  if (order.status === 'Cancelled') {
    throw new HttpError(409, 'OrderCancelled', 'This order was cancelled');
  }
  // A pending payment blocks another attempt, as the customer could otherwise pay twice. Both
  // refusals share one code and differ only in their text.
  const hasPending = order.payments.some(({ status }) => status === 'pending');
  if (isPaid(order)) throw new HttpError(409, 'AlreadyPaid', 'This order is already paid');
  if (hasPending) throw new HttpError(409, 'AlreadyPaid', 'Your payment is still being processed');
}

/**
 * Starts a payment. The wallet and the bank transfer are paid at once, Razorpay and Paytm when the
 * customer has paid there.
 */
export function payOrder(
  { customers, payments, clock }: World,
  customer: Customer,
  order: Order,
  providerId: string,
): PayOrderResult {
  if (!paymentProvidersFor(customer).some(({ id }) => id === providerId)) {
    throw new HttpError(404, 'NotFound', 'There is no such way to pay');
  }
  checkPayable(order);

  const total = totalsOf(order).grand;
  const receive = (payment: Pick<OrderPayment, 'payment_method' | 'transaction_id' | 'status'>) => {
    const now = Math.floor(clock.now() / 1000);
    const times = { createdat: now, updatedat: now };
    order.payments.push({ id: customers.newId(), total, refunds: [], ...times, ...payment });
    // This has to follow the push, because `isPaid` looks at the order with the new payment.
    // Orders that have left 'New' keep their status.
    if (isPaid(order) && order.status === 'New') order.status = 'Processing';
  };
  // Nothing is added to the order yet. The payment appears, with the provider's own transaction
  // id, when the callback for `key` runs.
  const expect = (key: string, payment_method: string) =>
    payments.expect(key, ({ id, isPending }) =>
      receive({ payment_method, transaction_id: id, status: isPending ? 'pending' : 'success' }),
    );

  const paymentId = customers.newId();
  const paymentData = { provider: providerId, order_id: String(order.id) };
  switch (providerId) {
    case 'razorpay': {
      // The same token is the callback's key and goes to the app as `token_id`, which ties the
      // provider's answer to this attempt. Paytm's key below is the order id instead.
      const token = `order_${paymentId}`;
      expect(token, 'Razorpay');
      const data = {
        api_key: 'rzp_development',
        amount: total,
        number: order.number,
        order_id: order.id,
        payment_id: paymentId,
        token_id: token,
        email: customer.email ?? '',
        phone: customer.phone,
        name: `${customer.firstName} ${customer.lastName}`,
      };
      return { paid: false, paymentData, data };
    }
    case 'paytm': {
      const key = String(order.id);
      expect(key, 'Paytm');
      // Paytm gets the amount as text in rupees, with two decimals: 123450 paise become '1234.50'.
      // Razorpay's amount above stays in paise.
      const data = {
        mid: 'TarvelDevelopment',
        txn_amount: (total / 100).toFixed(2),
        order_id: key,
        callback_url: `https://paytm.example/callback?ORDER_ID=${key}`,
        txnToken: `token_${paymentId}`,
      };
      return { paid: false, paymentData, data };
    }
    case 'tarvel_wallet': {
      // The wallet pays all or nothing. If the balance is too low, neither the wallet nor the
      // order changes, and the reply says so without an error.
      const isEnough = customer.wallet.totalBalance >= total;
      if (isEnough) {
        customer.wallet.totalBalance -= total;
        const transaction_id = `wallet_${paymentId}`;
        receive({ payment_method: 'Tarvel Wallet', transaction_id, status: 'success' });
      }
      return { paid: isEnough, paymentData, data: { success: isEnough } };
    }
    default:
      receive({
        payment_method: 'Bank Transfer',
        transaction_id: `bank_${paymentId}`,
        status: 'success',
      });
      // `paid` is true only for the wallet.
      return { paid: false, paymentData, data: { success: true } };
  }
}

/** Takes the status from the provider, not from the app, which may have lost the provider's response. */
export function processPayment({ payments }: Order, report: PaymentReport): PaymentResult {
  // Razorpay's id is nested in its payload, Paytm's is `TXNID`. Either must equal the
  // `transaction_id` that the callback stored.
  const id = report.payload?.payment.entity.id || report.TXNID;
  const status = payments.find(({ transaction_id }) => transaction_id === id)?.status ?? 'failed';
  // A cancellation reported by the app changes only the message, never the status.
  return {
    status,
    message: report.paymentCanceled ? 'The payment was cancelled' : MESSAGES[status],
  };
}
