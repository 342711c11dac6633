import { FirebaseService } from '@/analytics/FirebaseService';
import type { CartOffer } from '@/api/records/cart';
import { userApi } from '@/features/account/userApi';
import { auth } from '@/platform/auth';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { updateLocalOffers } from '@/store/cartActions';

const withoutRemoved = (lines: CartOffer[]) => lines.filter(({ quantity }) => quantity !== 0);

/**
 * Removes lines from the cart, then shows the message. For a signed-in customer, the lines stay with a
 * quantity of 0 until the account's cart is synced.
 */
export const removeLines =
  (ids: number[], message: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const removed = new Set(ids);
    const lines = getState().cart.offers.map((line) =>
      removed.has(line.id) ? { ...line, quantity: 0 } : line,
    );
    lines
      .filter(({ id }) => removed.has(id))
      .forEach((line) => void FirebaseService.removeFromCart(line));
    dispatch(updateLocalOffers(auth.currentUser ? lines : withoutRemoved(lines)));

    if (auth.currentUser) {
      const { syncCart } = userApi.endpoints;
      const { error } = await dispatch(syncCart.initiate({ refreshCart: true }, { track: false }));
      if (error) return;
    }
    dispatch(showTimeoutAlert({ type: 'warning', message }));
  };
