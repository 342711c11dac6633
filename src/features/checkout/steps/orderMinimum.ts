import { showTimeoutAlert } from '@/store/alertSlice';
import type { CartState } from '@/store/cartReducer';

/** Nothing at all is never enough. Only a priced cart knows the least amount that can be ordered. */
export const isBelowMinimum = ({ cart, total, subTotal, minimumOrderAmount }: CartState) =>
  total === 0 || (cart !== null && subTotal < minimumOrderAmount);

export const showCartMinValueError = ({ minimumOrderAmount }: CartState) =>
  showTimeoutAlert({
    type: 'warning',
    message: `Can’t proceed with current amount. Minimum value of order should be above ${minimumOrderAmount / 100} Rupees.`,
    buttons: false,
  });
