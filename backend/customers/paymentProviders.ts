import type { PaymentProvider } from '../../src/api/records/payments';
import type { Customer } from './Customer';

/** No `code`: the app needs one only for the wallet. */
const FOR_ALL: PaymentProvider[] = [{ id: 'razorpay' }, { id: 'paytm' }, { id: 'bank_transfer' }];

const WALLET: PaymentProvider = { id: 'tarvel_wallet', code: 'tarvel_wallet' };

export const paymentProvidersFor = (customer: Customer | undefined): PaymentProvider[] =>
  customer?.wallet.id ? [...FOR_ALL, WALLET] : FOR_ALL;
