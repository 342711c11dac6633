export interface Payment {
  id: string;
  /** The customer has paid, but the money hasn't arrived yet. */
  isPending: boolean;
}

/** Replaces Razorpay and Paytm, which notify the shop when the customer has paid in their sheet. */
export class PaymentService {
  private readonly expected = new Map<string, (payment: Payment) => void>();

  /** Called by the shop to request a payment. `onPaid` runs once, when the customer has paid. */
  expect(orderId: string, onPaid: (payment: Payment) => void): void {
    this.expected.set(orderId, onPaid);
  }

  /** Called when the customer has paid. Returns false if the shop hasn't requested this payment. */
  pay(orderId: string, payment: Payment): boolean {
    const onPaid = this.expected.get(orderId);
    this.expected.delete(orderId);
    onPaid?.(payment);
    return onPaid !== undefined;
  }
}
