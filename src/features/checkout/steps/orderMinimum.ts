import { showTimeoutAlert } from '@/store/alertSlice';
import type { CartState } from '@/store/cartReducer';

/** Only a priced cart knows the least amount that can be ordered. */
export const isBelowMinimum = ({ cart, subTotal, minimumOrderAmount }: CartState) =>
  cart !== null && subTotal < minimumOrderAmount;

export const showCartMinValueError = ({ minimumOrderAmount }: CartState) =>
  showTimeoutAlert({
    type: 'warning',
    message: `Can’t proceed with current amount. Minimum value of order should be above ${minimumOrderAmount / 100} Rupees.`,
  });
