/** Why Razorpay's sheet ended without a payment. */
export class RazorpayError extends Error {
  constructor(
    /** 0 and 2: the customer has closed the sheet. */
    readonly code: number,
    message = 'The payment has failed',
  ) {
    super(message);
    this.name = 'RazorpayError';
  }
}
