import { useLazyGetPaymentProvidersQuery } from './checkoutApi';

/** Returns a function that opens the screen's `PayNowModal` for an order, by requesting the order's providers. */
export function useOpenPayNow(): (orderId: number) => void {
  const [getPaymentProviders] = useLazyGetPaymentProvidersQuery();
  return (orderId) => void getPaymentProviders(orderId);
}
