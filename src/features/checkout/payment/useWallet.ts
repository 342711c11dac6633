import { useEffect } from 'react';
import type { PaymentProvider } from '@/api/records/payments';
import { userApi } from '@/features/account/userApi';
import { useAppDispatch } from '@/store/hooks';
import { isWallet } from './isWallet';

/** All ways to pay wait for the balance, which only one of them needs. */
export const WALLET_PATIENCE_MS = 10_000;

/** What the customer's own wallet holds, if she can pay from it and it is known in time. */
export function useWallet(providers: PaymentProvider[]) {
  const dispatch = useAppDispatch();
  const wallet = userApi.useGetWalletBalanceQuery(undefined, {
    skip: !providers.some(({ code }) => isWallet(code)),
  });
  const { isFetching } = wallet;
  useEffect(() => {
    if (!isFetching) return;
    const { getRunningQueryThunk } = userApi.util;
    const giveUp = () => dispatch(getRunningQueryThunk('getWalletBalance', undefined))?.abort();
    const timer = setTimeout(giveUp, WALLET_PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isFetching, dispatch]);
  return wallet;
}
