import AllInOneSDKManager from 'paytm_allinone_react-native';
import RazorpayCheckout from 'react-native-razorpay';
import { isRecord } from './isRecord';
import { RazorpayError } from './RazorpayError';

/** Razorpay's own names. */
export interface RazorpayOptions {
  key: string;
  /** The merchant. */
  name: string;
  description: string;
  image: string;
  currency: string;
  /** In paise. */
  amount: number | string;
  order_id?: string;
  prefill: { email?: string; contact?: string; name?: string };
  notes: Record<string, string>;
  theme: { color: string };
}

/** Older versions of the service answer with `payment_id`. */
export interface RazorpayPayment {
  payment_id?: string;
  razorpay_payment_id?: string;
}

export interface Razorpay {
  /**
   * Shows the payment sheet. Rejects with a `RazorpayError` when the payment fails or the customer closes
   * the sheet. The promise may never settle, and never does once another sheet was opened.
   */
  open(options: RazorpayOptions): Promise<RazorpayPayment>;
}

export interface PaytmTransaction {
  orderId: string;
  mid: string;
  txnToken: string;
  /** In rupees, such as "1450.00". */
  amount: string;
  callbackUrl: string;
  isStaging: boolean;
}

export interface Paytm {
  /** Resolves to Paytm's record of the transaction (`STATUS`, `ORDERID`, …), or rejects. */
  startTransaction(transaction: PaytmTransaction): Promise<unknown>;
}

let sheetsOpened = 0;

export const razorpay: Razorpay = {
  open: (options) =>
    new Promise((resolve, reject) => {
      sheetsOpened += 1;
      const sheet = sheetsOpened;
      // The package settles the promises of all pending sheets at once, not only that of the last one.
      const isLastSheet = () => sheet === sheetsOpened;
      RazorpayCheckout.open(options).then(
        (payment) => isLastSheet() && resolve(payment),
        // The package rejects with a plain object, not with an `Error`.
        (error) =>
          isLastSheet() && reject(new RazorpayError(isRecord(error) ? Number(error.code) : NaN)),
      );
    }),
};

export const paytm: Paytm = {
  startTransaction: ({ orderId, mid, txnToken, amount, callbackUrl, isStaging }) =>
    AllInOneSDKManager.startTransaction(
      orderId,
      mid,
      txnToken,
      amount,
      callbackUrl,
      isStaging,
      // Show Paytm's page inside this app: don't switch to the Paytm app.
      true,
      `paytm${mid}`,
    ),
};
