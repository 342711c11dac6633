import { cartApi } from '@/api/cartApi';
import { refetchQuery } from '@/api/refetchQuery';
import type { AppThunk } from '@/store/AppThunk';
import { updateLocalOffers } from '@/store/cartActions';

/** Changes the reference text of a cart line. For a signed-in customer, pricing the cart saves it. */
export const changeReference =
  ({ id, value }: { id: number; value: string }): AppThunk =>
  (dispatch, getState) => {
    const { cart, user } = getState();
    const lines = cart.offers.map((line) =>
      line.id === id ? { ...line, reference: value, needUpdateReference: true } : line,
    );
    dispatch(updateLocalOffers(lines));
    if (user.profile) {
      void dispatch(refetchQuery(cartApi.endpoints.getCart, { updateReference: true }));
    }
  };
