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

export const changeQuantity =
  (lineId: number, wanted: number): AppThunk =>
  (dispatch, getState) => {
    // The line may have been removed before its new quantity was submitted.
    const line = getState().cart.offers.find(({ id }) => id === lineId);
    if (!line) return;
    const changed = { ...line, quantity: wanted || 1 };
    if (wanted !== line.quantity) {
      const eventAction = wanted > line.quantity ? 'add' : 'remove';
      void metricsCheckoutChangeQtyClick({
        eventAction,
        ecommerce: { currencyCode: CURRENT_CURRENCY, [eventAction]: describe(changed) },
      });
    }
    // Show no toast yet if other sellers may supply the rest: that change shows its own.
    const hasMore = exceedsStock(changed) && (line.part.offersCount ?? 0) > 1;
    void dispatch(updateQuantity([changed], true, false, hasMore ? null : ''));
  };

export const removeLine =
  (line: CartOffer): AppThunk =>
  (dispatch) => {
    void metricsCheckoutRemoveClick({
      ecommerce: { currencyCode: CURRENT_CURRENCY, remove: describe(line) },
    });
    void dispatch(deleteProductFromCart([line.id]));
  };
