import { cartApi } from '@/api/cartApi';
import { refetchQuery } from '@/api/refetchQuery';
import type { AppThunk } from '@/store/AppThunk';
import { updateLocalOffers } from '@/store/cartActions';

/** Keeps the customer's own text for a line of the cart. Her account is told with the next pricing. */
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
