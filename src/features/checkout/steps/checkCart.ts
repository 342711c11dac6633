import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { exceedsStock } from './getCartChange';
import { showCartMinValueError } from './orderMinimum';

const showStockError = () =>
  showTimeoutAlert({
    type: 'warning',
    message:
      "Can't proceed - the quantity selected for one of the parts is greater than the available quantity",
    buttons: false,
  });

/** Whether the cart can be ordered as it is. Tells the customer if not. */
export const checkCart = (): AppThunk<boolean> => (dispatch, getState) => {
  const { cart } = getState();
  if (cart.offers.some(exceedsStock)) dispatch(showStockError());
  // The subtotal has to be above the minimum here, as the message says. Later steps accept an equal one.
  else if (cart.subTotal <= cart.minimumOrderAmount) dispatch(showCartMinValueError(cart));
  else return true;
  return false;
};
