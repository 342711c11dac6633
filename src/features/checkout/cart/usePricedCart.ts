import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { cartApi } from '@/api/cartApi';
import type { DeliveryInfo } from '@/api/records/checkout';
import { refetchQuery } from '@/api/refetchQuery';
import { useAuthUser } from '@/platform/useAuthUser';
import { clearUnavailableCartOffers } from '@/store/cartActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootReducer';
import { selectCartState, selectHasAccessToken } from '@/store/selectors';
import { getCartChange } from '../steps/getCartChange';

export const selectHomePin = ({ user }: RootState) => user.profile?.addresses?.shipping?.pin;

/**
 * Prices the cart for the chosen address, or else for the customer's default one: once for a guest, on
 * every focus for a signed-in customer.
 */
export function usePricedCart(deliveryInfo: DeliveryInfo): void {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isGuest = useAuthUser() === null;
  const isSignedIn = useAppSelector(selectHasAccessToken);
  const pin = useAppSelector(selectHomePin);
  const cart = useAppSelector(selectCartState);

  const price = useEffectEvent(() => {
    const change = getCartChange(cart);
    // Pricing would clear the changes that this page shows, except "stock": it is computed from the lines.
    if (change && change !== 'stock') return;
    if (cart.total === 0 && isGuest) return;
    void dispatch(refetchQuery(cartApi.endpoints.getCart, { deliveryInfo }));
  });
  useEffect(() => {
    if (isGuest) price();
  }, [isGuest]);
  useEffect(() => {
    if (isSignedIn && isFocused) price();
  }, [isSignedIn, isFocused, pin]);

  useEffect(() => () => void dispatch(clearUnavailableCartOffers()), [dispatch]);
}
