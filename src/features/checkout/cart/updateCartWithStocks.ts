import { toErrorBody } from '@/api/BaseQueryError';
import { FORCE_REFETCH } from '@/api/forceRefetch';
import { onApiError } from '@/api/onApiError';
import { partApi } from '@/api/partApi';
import { hideTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { buildPartOfferFromSeller } from '@/store/buildPartOfferFromSeller';
import { updateQuantity } from '../updateQuantity';
import { splitAcrossSellers } from './splitAcrossSellers';

const LIMITED_STOCK =
  'Limited stock from some sellers. Please review your cart for updated quantity and price.';

/** Moves the quantity that a line's seller lacks to other sellers. A failure leaves the cart as it is. */
export const updateCartWithStocks =
  (lineId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const findLine = () => getState().cart.offers.find(({ id }) => id === lineId);
    const productId = findLine()?.part.id;
    if (productId === undefined) return;
    const pin = getState().cart.cart?.pin?.pin ?? undefined;
    const { data, error } = await dispatch(
      partApi.endpoints.getPartOffers.initiate({ productId, pin }, FORCE_REFETCH),
    );
    if (!data) {
      dispatch(onApiError({ error: toErrorBody(error), name: 'getPartOffers' }));
      return;
    }

    const line = findLine();
    if (!line) return;
    const partOffers = data.items.map(buildPartOfferFromSeller);
    const changed = splitAcrossSellers(line, getState().cart.offers, partOffers);
    if (changed.length === 0) return;
    dispatch(hideTimeoutAlert());
    const refreshCart = true;
    const updateReference = changed.some(({ needUpdateReference }) => needUpdateReference);
    await dispatch(updateQuantity(changed, refreshCart, updateReference, LIMITED_STOCK));
  };
