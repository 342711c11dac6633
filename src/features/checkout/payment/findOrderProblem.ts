import { cartApi } from '@/api/cartApi';
import { refetchQuery } from '@/api/refetchQuery';
import { Messages } from '@/config/Messages';
import type { AppThunk } from '@/store/AppThunk';
import type { CartState } from '@/store/cartReducer';
import type { ReviewedOrder } from '../review/composeCheckoutOrder';
import { costsTheSame } from '../steps/costsTheSame';
import { getCartChange } from '../steps/getCartChange';
import { isBelowMinimum } from '../steps/orderMinimum';

/** Why an order isn't placed. */
export interface OrderProblem {
  message: string;
  /** The checkout returns to the cart, which shows the problem itself. */
  isShownByCart?: boolean;
}

/** Whether the cart still holds exactly the reviewed lines, at the same prices. */
function isReviewed({ packages, leftOut }: ReviewedOrder, { offers }: CartState): boolean {
  const reviewed = new Map(packages.flatMap(({ items }) => items.map((line) => [line.id, line])));
  const lines = offers.filter(({ id, quantity }) => quantity > 0 && !leftOut.includes(id));
  return (
    lines.length > 0 &&
    lines.length === reviewed.size &&
    lines.every((line) => costsTheSame(line, reviewed.get(line.id)))
  );
}

/** Prices the cart once more, and compares it with the order that the customer has reviewed. */
export const findOrderProblem =
  (order: ReviewedOrder): AppThunk<Promise<OrderProblem | undefined>> =>
  async (dispatch, getState) => {
    // If this fails, the last prices count: they are those of the review.
    await dispatch(refetchQuery(cartApi.endpoints.getCart, { deliveryInfo: order.address }));
    const { cart } = getState();
    const message = Messages.cartChanged.title;
    if (getCartChange(cart) || isBelowMinimum(cart)) return { message, isShownByCart: true };
    return isReviewed(order, cart) ? undefined : { message };
  };
