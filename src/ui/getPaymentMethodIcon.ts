import type { IconName } from './Icons';

/** The logo of a payment method by its name; some methods have none. */
export function getPaymentMethodIcon(methodName: string | null | undefined): IconName | undefined {
  const name = (methodName ?? '').toLowerCase().replaceAll(' ', '_');
  if (name.includes('paytm')) return 'paytm-slim';
  if (name.includes('razorpay')) return 'razorpay-slim';
  if (name === 'icici_bank_transfer') return 'bank-icici-slim';
  if (name === 'bank_transfer') return 'bank-transfer-slim';
  if (name.includes('tarvel_wallet')) return 'bank-tarvel-wallet';
  return undefined;
}
