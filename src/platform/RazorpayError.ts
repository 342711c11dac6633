/** Why Razorpay's sheet ended without a payment. */
export class RazorpayError extends Error {
  constructor(
    /** 0 and 2 stand for a payment that she cancelled. */
    readonly code: number,
    message = 'The payment has failed',
  ) {
    super(message);
    this.name = 'RazorpayError';
  }
}
