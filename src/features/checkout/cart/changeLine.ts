import { metricsCheckoutChangeQtyClick, metricsCheckoutRemoveClick } from '@/analytics/dataLayer';
import type { CartOffer } from '@/api/records/cart';
import { CURRENT_CURRENCY } from '@/config/constants';
import type { AppThunk } from '@/store/AppThunk';
import { deleteProductFromCart } from '../deleteProductFromCart';
import { getCartLineProduct } from '../getCartLineProduct';
import { exceedsStock } from '../steps/getCartChange';
import { updateQuantity } from '../updateQuantity';

const describe = (line: CartOffer) => ({
  actionField: { list: 'shoppingCart' },
  products: [getCartLineProduct(line)],
});

/** `shown` is the line as the customer saw it. */
export const changeQuantity =
  (shown: CartOffer, wanted: number): AppThunk =>
  (dispatch, getState) => {
    const line = getState().cart.offers.find(({ id }) => id === shown.id);
    // The line may have been removed before its new quantity was submitted. Then it is gone, or has a
    // quantity of 0 until the account's cart is synced. A line that was shown with 0 couldn't be removed,
    // and a new quantity keeps it.
    if (!line || (line.quantity === 0 && shown.quantity > 0)) return;
    const changed = { ...line, quantity: wanted || 1 };
    if (wanted !== line.quantity) {
      const eventAction = wanted > line.quantity ? 'add' : 'remove';
      void metricsCheckoutChangeQtyClick({
        eventAction,
        ecommerce: { currencyCode: CURRENT_CURRENCY, [eventAction]: describe(changed) },
      });
    }
    const refreshCart = true;
    const updateReference = false;
    // Show no toast yet if other sellers may supply the rest: that change shows its own.
    const hasMore = exceedsStock(changed) && (line.part.offersCount ?? 0) > 1;
    const message = hasMore ? null : '';
    void dispatch(updateQuantity([changed], refreshCart, updateReference, message));
  };

export const removeLine =
  (line: CartOffer): AppThunk =>
  (dispatch) => {
    void metricsCheckoutRemoveClick({
      ecommerce: { currencyCode: CURRENT_CURRENCY, remove: describe(line) },
    });
    void dispatch(deleteProductFromCart([line.id]));
  };
