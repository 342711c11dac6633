import type { Paise } from './parts';

export type PaymentStatus = 'pending' | 'success' | 'failed';

/** A way to pay that the backend offers for a cart or an order. */
export interface PaymentProvider {
  /** Chooses the provider and its icon. */
  id: string;
  /** Holds "tarvel_wallet" for the customer's own wallet. */
  code?: string | null;
}

export interface RazorpayPayment {
  api_key: string;
  amount: Paise;
  /** The order's number. */
  number: string;
  order_id: number;
  payment_id: number;
  token_id?: string;
  email: string;
  phone: string;
  name: string;
}

export interface PaytmPayment {
  mid: string;
  txn_amount: number | string;
  order_id: string;
  callback_url: string;
  txnToken: string;
  paymentData?: { id: number | string };
}

/** A payment that has been started with a provider. */
export interface PayOrderResult {
  /** Paid already, from the wallet. */
  paid?: boolean;
  /** Every entry goes back to the backend together with the payment's outcome. */
  paymentData?: Record<string, string>;
  /** The data for the provider's payment sheet. A bank transfer or the wallet returns only its success. */
  data?: RazorpayPayment | PaytmPayment | { success: boolean };
}

/** What Razorpay gives back with a payment. */
export type RazorpayNotes = Record<'order_number' | 'order_id' | 'payment_id', string>;

/** The result of a provider's payment sheet: Razorpay's payment, or Paytm's response as it is. */
export interface PaymentReport {
  paymentCanceled?: true;
  payload?: { payment: { entity: { id: string; notes: RazorpayNotes } } };
  order_id?: string;
  ORDERID?: string;
}

export interface PaymentResult {
  status: PaymentStatus;
  /** For the customer. */
  message: string;
}

export interface Refund {
  transaction_id: string;
  status: PaymentStatus;
  total: Paise;
  createdat: number;
  updatedat: number;
}

export interface OrderPayment extends Refund {
  id: number;
  /** The method's name. */
  payment_method: string;
  refunds: Refund[] | null;
}
