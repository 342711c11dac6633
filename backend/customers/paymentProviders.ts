import type { PaymentProvider } from '../../src/api/records/payments';
import type { Customer } from './Customer';

/** Only the wallet needs a code. */
const FOR_ALL: PaymentProvider[] = [{ id: 'razorpay' }, { id: 'paytm' }, { id: 'bank_transfer' }];

const WALLET: PaymentProvider = { id: 'tarvel_wallet', code: 'tarvel_wallet' };

/** The ways in which a customer or a guest may pay. */
export const paymentProvidersFor = (customer: Customer | undefined): PaymentProvider[] =>
  customer?.wallet.id ? [...FOR_ALL, WALLET] : FOR_ALL;
