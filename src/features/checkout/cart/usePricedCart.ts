import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { cartApi } from '@/api/cartApi';
import { loadAnew } from '@/api/loadAnew';
import { useAuthUser } from '@/platform/useAuthUser';
import { clearUnavailableCartOffers } from '@/store/cartActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootReducer';
import { selectHasAccessToken, selectCartTotal } from '@/store/selectors';

export const selectHomePin = ({ user }: RootState) => user.profile?.addresses?.shipping?.pin;

/** Has the cart priced: a guest's once, a customer's whenever she comes to it. */
export function usePricedCart(isRedirectToCart: boolean): void {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isGuest = useAuthUser() === null;
  const isSignedIn = useAppSelector(selectHasAccessToken);
  const pin = useAppSelector(selectHomePin);
  const hasItems = useAppSelector(selectCartTotal) > 0;

  const price = useEffectEvent(() => {
    if (hasItems || !isGuest) void dispatch(loadAnew(cartApi.endpoints.getCart, undefined));
  });
  useEffect(() => {
    if (isGuest) price();
  }, [isGuest]);
  useEffect(() => {
    // A new pricing would take away the changes that she has been led back for.
    if (isSignedIn && isFocused && !isRedirectToCart) price();
  }, [isSignedIn, isFocused, isRedirectToCart, pin]);

  useEffect(() => () => void dispatch(clearUnavailableCartOffers()), [dispatch]);
}
