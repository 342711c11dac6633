import type { PaymentProvider } from '@/api/records/payments';
import { userApi } from '@/features/account/userApi';
import { isWallet } from './isWallet';

/** The customer's wallet balance. Requested only if the wallet is among the providers. */
export const useWallet = (providers: PaymentProvider[]) =>
  userApi.useGetWalletBalanceQuery(undefined, {
    skip: !providers.some(({ code }) => isWallet(code)),
  });
