import { SYNC_CART_MODE } from '@/api/cartApi';
import type { CartOffer } from '@/api/records/cart';
import { userApi } from '@/features/account/userApi';
import { auth } from '@/platform/auth';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { updateLocalOffers } from '@/store/cartActions';

/** Puts an offer first. If the cart has the offer already, adds the two quantities. */
function addOffer(lines: CartOffer[], added: CartOffer): CartOffer[] {
  const held = lines.find(({ id }) => id === added.id);
  const others = lines.filter(({ id }) => id !== added.id);
  return [held ? { ...held, quantity: held.quantity + added.quantity } : added, ...others];
}

/** Adds offers to the cart, each with the quantity that it carries. */
export const addProductToCart =
  (added: CartOffer[]): AppThunk =>
  (dispatch, getState) => {
    dispatch(updateLocalOffers(added.reduce(addOffer, getState().cart.offers)));
    if (auth.currentUser) {
      const sync = { refreshCart: true, skipChangesCheck: true, mode: SYNC_CART_MODE.NEW_FIRST };
      void dispatch(userApi.endpoints.syncCart.initiate(sync, { track: false }));
    }
    const message = `${added.length > 1 ? 'Products were' : 'Product was'} added to the cart`;
    dispatch(showTimeoutAlert({ type: 'success', message }));
  };
