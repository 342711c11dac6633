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
 * Has the cart priced for where it is to go, or else for the customer's default address: a guest's once,
 * a customer's whenever she comes to it.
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
    // It would take away the changes that she has been led back for. A stock that is too small stays so.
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
