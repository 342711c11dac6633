import { toErrorBody } from '@/api/BaseQueryError';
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
  /** Shown already: by the cart, to which the checkout returns, or by the sign-out. */
  isShown?: boolean;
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
    const { getCart } = cartApi.endpoints;
    const { data } = await dispatch(refetchQuery(getCart, { deliveryInfo: order.address }));
    // The session has expired. The sign-out that follows would abort the placement, whose outcome would then
    // be unknown.
    if (toErrorBody(data).status === 403) {
      return { message: Messages.sessionExpiredError.body, isShown: true };
    }
    // After any other failure the last prices count: they are those of the review.
    const { cart } = getState();
    const message = Messages.cartChanged.title;
    if (getCartChange(cart) || isBelowMinimum(cart)) return { message, isShown: true };
    return isReviewed(order, cart) ? undefined : { message };
  };
