import { AnalyticsService } from '@/analytics/AnalyticsService';
import { isResponseLost } from '@/api/BaseQueryError';
import { cartApi, SYNC_CART_MODE } from '@/api/cartApi';
import { isSameId } from '@/api/isSameId';
import type { PartInStock } from '@/api/records/parts';
import { refetchQuery } from '@/api/refetchQuery';
import { showError, showErrorBody } from '@/api/showErrorBody';
import { Messages } from '@/config/Messages';
import { userApi } from '@/features/account/userApi';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { updateLocalOffers } from '@/store/cartActions';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';
import { partListItemToCartOffer } from '@/store/partListItemToCartOffer';
import { OUT_OF_STOCK } from './explainNothingToAdd';

/** Adds a pack to cart lines that are sold in packs: the shop leaves their quantity as it is. */
const addPacks =
  (lineIds: number[]): AppThunk =>
  (dispatch, getState) => {
    if (lineIds.length === 0) return;
    const lines = getState().cart.offers.map((line) => {
      const isAdded = lineIds.includes(line.id) && line.quantity > 0;
      return isAdded ? { ...line, quantity: line.quantity + line.part.packQty } : line;
    });
    dispatch(updateLocalOffers(lines));
  };

const showResult =
  (addedCount: number, wantedCount: number): AppThunk =>
  (dispatch) => {
    const areAllAdded = addedCount === wantedCount;
    const success = `${addedCount > 1 ? 'Products were' : 'Product was'} added to the cart`;
    const message = [addedCount > 0 && success, !areAllAdded && OUT_OF_STOCK].filter(Boolean);
    const type = areAllAdded ? 'success' : 'warning';
    dispatch(showTimeoutAlert({ type, message: message.join('. ') }));
  };

/**
 * Has the shop add the best offers for the parts to the account's cart, and shows the result. Resolves to
 * the parts that the cart holds now: an offer may have been withdrawn.
 */
export const addWishlistProductToCart = createAppAsyncThunk(
  'wishlists/addWishlistProductToCart',
  async (parts: PartInStock[], { dispatch, getState }): Promise<PartInStock[]> => {
    const offerIds = parts.map(({ offer }) => Number(offer.id));
    const heldPacks = getState()
      .cart.offers.filter(({ id, part }) => offerIds.includes(id) && part.packQty > 1)
      .map(({ id }) => id);

    const sync = { partIds: parts.map(({ id }) => id), mode: SYNC_CART_MODE.NEW_FIRST };
    const { error } = await dispatch(userApi.endpoints.syncCart.initiate(sync, { track: false }));
    // If the response was lost, the priced cart tells whether the parts are in it.
    const isLost = error && isResponseLost(error);
    if (error && !isLost) {
      dispatch(showError(error));
      return [];
    }
    dispatch(addPacks(heldPacks));
    await dispatch(refetchQuery(cartApi.endpoints.getCart, { skipChangesCheck: true }));

    const { cart, user } = getState();
    if (!user.access_token) return [];
    if (cart.hasFailed) {
      dispatch(showErrorBody({ detail: Messages.responseLost }));
      return [];
    }
    const lines = cart.offers.filter(({ quantity }) => quantity > 0);
    const added = parts.filter(({ id }) => lines.some(({ part }) => isSameId(part.id, id)));
    const pin = user.profile?.addresses?.shipping?.pin;
    added
      .map(partListItemToCartOffer)
      .forEach((offer) => AnalyticsService.addToCart(offer, user.profile, dispatch, pin));
    dispatch(showResult(added.length, parts.length));
    return added;
  },
);
