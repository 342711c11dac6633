import { askInDialog } from './askInDialog.web';
import { localBackendUrl } from './localBackendUrl';
import type { Paytm, Razorpay } from './payments';
import { RazorpayError } from './RazorpayError';
import { standInState, type PaymentChoice } from './standIns.web';
import { coverApp } from './systemScreen.web';

interface Sheet {
  provider: 'Razorpay' | 'Paytm';
  text: string;
  /** In rupees. */
  amount: number;
  orderId: string;
  colour: string;
}

const rupees = new Intl.NumberFormat('en-IN', { style: 'currency', currency: 'INR' });

interface Payment {
  id: string;
  isPending: boolean;
}

const showSheet = async (sheet: Sheet): Promise<PaymentChoice> =>
  standInState.payment ??
  (await askInDialog({
    title: `${sheet.provider} (test)`,
    text: `${sheet.text}\n${rupees.format(sheet.amount)}`,
    buttons: ['Pay', 'Cancel', 'Fail', 'Pending'],
    colour: sheet.colour,
  })) ??
  'Cancel';

/**
 * Resolves to the payment, or to why there is none. Like a real provider, this also reports the payment to the
 * shop's backend.
 */
async function pay(sheet: Sheet): Promise<Payment | 'Cancel' | 'Fail'> {
  const answer = await coverApp(() => showSheet(sheet));
  if (answer === 'Cancel' || answer === 'Fail') return answer;
  const isPending = answer === 'Pending';
  const payment = {
    id: `pay_${isPending ? 'pending' : 'paid'}_${Date.now().toString(36)}`,
    isPending,
  };
  await fetch(`${localBackendUrl}/payments/${encodeURIComponent(sheet.orderId)}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(payment),
  });
  return payment;
}

export const razorpay: Razorpay = {
  async open({ name, description, amount, order_id = '', theme }) {
    const payment = await pay({
      provider: 'Razorpay',
      text: `${name}\n${description}`,
      amount: Number(amount) / 100,
      orderId: order_id,
      colour: theme.color,
    });
    if (payment === 'Cancel') throw new RazorpayError(2, 'Payment cancelled');
    if (payment === 'Fail') throw new RazorpayError(1);
    return { razorpay_payment_id: payment.id };
  },
};

export const paytm: Paytm = {
  async startTransaction({ orderId, amount }) {
    const text = `Order ${orderId}`;
    const payment = await pay({
      provider: 'Paytm',
      text,
      amount: Number(amount),
      orderId,
      colour: '#00297a',
    });
    if (payment === 'Cancel') throw new Error('onBackPressedCancelTransaction');
    if (payment === 'Fail') return { STATUS: 'TXN_FAILURE', ORDERID: orderId };
    const STATUS = payment.isPending ? 'PENDING' : 'TXN_SUCCESS';
    return { STATUS, ORDERID: orderId, TXNID: payment.id, TXNAMOUNT: amount };
  },
};
