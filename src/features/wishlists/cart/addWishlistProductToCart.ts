import { AnalyticsService } from '@/analytics/AnalyticsService';
import { SYNC_CART_MODE } from '@/api/cartApi';
import type { PartListItem } from '@/api/records/parts';
import { failureOf } from '@/api/RequestFailure';
import { Messages } from '@/app/Messages';
import { userApi } from '@/features/account/userApi';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { updateLocalOffers } from '@/store/cartActions';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';
import { partListItemToCartOffer } from '@/store/partListItemToCartOffer';

/** The account leaves lines that the cart holds already as they are. */
const addPacks =
  (lineIds: number[]): AppThunk =>
  (dispatch, getState) => {
    if (lineIds.length === 0) return;
    const lines = getState().cart.offers.map((line) => {
      const isMeant = lineIds.includes(line.id) && line.quantity > 0;
      return isMeant ? { ...line, quantity: line.quantity + line.part.packQty } : line;
    });
    dispatch(updateLocalOffers(lines));
  };

/**
 * Has the account put the best offers of parts into the cart. The customer is told how it went, and
 * the caller whether it worked.
 */
export const addWishlistProductToCart = createAppAsyncThunk(
  'wishlists/addWishlistProductToCart',
  async (parts: PartListItem[], { dispatch, getState }) => {
    const offerIds = parts.map(({ offer }) => offer.id);
    const heldPacks = getState()
      .cart.offers.filter(({ id, part }) => offerIds.includes(id) && part.packQty > 1)
      .map(({ id }) => id);

    const sync = {
      partIds: parts.map(({ id }) => id),
      mode: SYNC_CART_MODE.NEW_FIRST,
      refreshCart: true,
      skipChangesCheck: true,
    };
    const { syncCart } = userApi.endpoints;
    const { error } = await dispatch(syncCart.initiate(sync, { track: false }));
    if (error) {
      const message = failureOf(error).detail || Messages.requestError;
      dispatch(showTimeoutAlert({ type: 'error', message, buttons: true }));
      return false;
    }

    dispatch(addPacks(heldPacks));
    const { profile } = getState().user;
    const pin = profile?.addresses?.shipping?.pin;
    parts
      .map(partListItemToCartOffer)
      .forEach((offer) => AnalyticsService.addToCart(offer, profile, dispatch, pin));
    const message = `${parts.length > 1 ? 'Products were' : 'Product was'} added to the cart`;
    dispatch(showTimeoutAlert({ type: 'success', message, buttons: true }));
    return true;
  },
);
