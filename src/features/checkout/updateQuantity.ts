/*
 * Merges changed lines into the cart in the store first, and only then sends the cart to the
 * server if a user is signed in. The toast comes last, so a failed sync ends without it, and the
 * local change stays in place.
 */
import { EVENT_CART_CHANGE_QUANTITY } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import { SYNC_CART_MODE } from '@/api/cartApi';
import type { CartOffer } from '@/api/records/cart';
import { userApi } from '@/features/account/userApi';
import { auth } from '@/platform/auth';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { updateLocalOffers } from '@/store/cartActions';

/**
 * Updates cart lines, puts new ones first, and syncs the cart. An empty cart stays empty. Then shows a
 * toast: `message` replaces its text, null turns it off.
 */
export const updateQuantity =
  (
    changed: CartOffer[],
    refreshCart?: boolean,
    updateReference?: boolean,
    message?: string | null,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    void FirebaseService.logEvent(EVENT_CART_CHANGE_QUANTITY);
    const held = getState().cart.offers;
    const heldIds = new Set(held.map(({ id }) => id));
    const added = held.length > 0 ? changed.filter(({ id }) => !heldIds.has(id)) : [];
    const changes = new Map(changed.map((line) => [line.id, line]));
    const lines = held.map((line) => changes.get(line.id) ?? line);
    // `reverse` works in place, which is harmless as `filter` has made a new array and only its
    // length is read later.
    dispatch(updateLocalOffers([...added.reverse(), ...lines]));

    if (auth.currentUser) {
      const mode = added.length > 0 ? SYNC_CART_MODE.NEW_FIRST : SYNC_CART_MODE.NO_SORT;
      const sync = { refreshCart, updateReference, mode };
      const { syncCart } = userApi.endpoints;
      // `track: false` keeps the mutation's state out of the store, as the result is used only
      // here.
      const { error } = await dispatch(syncCart.initiate(sync, { track: false }));
      if (error) return;
    }
    if (message === null) return;
    // An empty `message` also gets the default text.
    const text = message || 'Product quantity was updated';
    dispatch(showTimeoutAlert({ type: 'warning', message: text }));
  };
