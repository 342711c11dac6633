/*
 * Empties the cart: the lines are read from the store once, reported to analytics as products, and
 * their ids go to removeLines, which does the removal and shows the message.
 */
import { metricsCheckoutRemoveClick } from '@/analytics/dataLayer';
import { EVENT_CART_REMOVE } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import { CURRENT_CURRENCY } from '@/config/constants';
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk';
import { getCartLineProduct } from './getCartLineProduct';
import { removeLines } from './removeLines';

export const removeCart = createAppAsyncThunk(
  'cart/remove',
  (_none: void, { dispatch, getState }) => {
    const { offers } = getState().cart;
    // An empty cart reports no products, yet removeLines and logEvent still run.
    if (offers.length > 0) {
      const products = offers.map(getCartLineProduct);
      const remove = { actionField: { list: 'shoppingCart' }, products };
      void metricsCheckoutRemoveClick({ ecommerce: { currencyCode: CURRENT_CURRENCY, remove } });
    }
    const ids = offers.map(({ id }) => id);
    // Not awaited, so this thunk settles before an account's cart is synced.
    void dispatch(removeLines(ids, 'All products were removed from cart'));
    void FirebaseService.logEvent(EVENT_CART_REMOVE);
  },
);
