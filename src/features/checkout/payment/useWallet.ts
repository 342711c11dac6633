import type { PaymentProvider } from '@/api/records/payments';
import { userApi } from '@/features/account/userApi';
import { isWallet } from './isWallet';

/** What the customer's own wallet holds, if she can pay from it. */
export const useWallet = (providers: PaymentProvider[]) =>
  userApi.useGetWalletBalanceQuery(undefined, {
    skip: !providers.some(({ code }) => isWallet(code)),
  });
