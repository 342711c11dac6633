export interface Payment {
  id: string;
  /** She has paid, but the money isn't there yet. */
  isPending: boolean;
}

/** Razorpay and Paytm, which tell the shop of a payment once she has made it in their sheet. */
export class PaymentService {
  private readonly expected = new Map<string, (payment: Payment) => void>();

  /** Called by the shop when it has asked for a payment: `onPaid` runs once, when she has paid. */
  expect(orderId: string, onPaid: (payment: Payment) => void): void {
    this.expected.set(orderId, onPaid);
  }

  /** Whether the shop has expected it. */
  pay(orderId: string, payment: Payment): boolean {
    const onPaid = this.expected.get(orderId);
    this.expected.delete(orderId);
    onPaid?.(payment);
    return onPaid !== undefined;
  }
}
