import { showTimeoutAlert } from '@/store/alertSlice';
import type { CartState } from '@/store/cartReducer';

/** An empty cart is always below the minimum. The actual minimum is known once the cart is priced. */
export const isBelowMinimum = ({ cart, total, subTotal, minimumOrderAmount }: CartState) =>
  total === 0 || (cart !== null && subTotal < minimumOrderAmount);

export const showCartMinValueError = ({ minimumOrderAmount }: CartState) =>
  showTimeoutAlert({
    type: 'warning',
    message: `Can’t proceed with current amount. Minimum value of order should be above ${minimumOrderAmount / 100} Rupees.`,
    buttons: false,
  });
