import { FirebaseService } from '@/analytics/FirebaseService';
import { toRupees } from '@/analytics/toRupees';
import { cartApi } from '@/api/cartApi';
import { loadAnew } from '@/api/loadAnew';
import type { CheckoutOrder } from '@/api/records/checkout';
import type { PaymentStatus } from '@/api/records/payments';
import { Messages } from '@/app/Messages';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import type { CartState } from '@/store/cartReducer';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { checkoutApi } from '../checkoutApi';
import { getCartChange } from '../steps/getCartChange';
import { isBelowMinimum } from '../steps/orderMinimum';
import { reportStep } from '../steps/reportStep';
import { handOverPayment } from './handOverPayment';
import { toPlaceOrderRequest } from './toPlaceOrderRequest';

/** Whether the customer has reviewed what is in her cart: another checkout may have changed it. */
function isReviewed({ packages }: CheckoutOrder, cart: CartState): boolean {
  const lines = new Map(cart.offers.map((line) => [line.id, line]));
  return packages
    .flatMap(({ items }) => items)
    .every(({ id, quantity, price }) => {
      const line = lines.get(id);
      return line?.quantity === quantity && line.price === price;
    });
}

interface Placement {
  order: CheckoutOrder;
  providerId: string;
  /** Ends when the customer looks at the checkout: only there may a payment sheet open. */
  untilInFront: () => Promise<void>;
}

/**
 * Places the order and has it paid. Gives how the payment ended, or nothing when there is no order:
 * then the cart has changed, or the backend has refused.
 */
export const placeOrder =
  ({ order, providerId, untilInFront }: Placement): AppThunk<Promise<PaymentStatus | undefined>> =>
  async (dispatch, getState) => {
    const { createOrder, payOrder } = checkoutApi.endpoints;
    await dispatch(loadAnew(cartApi.endpoints.getCart, { deliveryInfo: order.address }));
    const { cart } = getState();
    // The checkout leads back to the cart, which says why.
    if (getCartChange(cart, false) || isBelowMinimum(cart)) return undefined;
    if (!isReviewed(order, cart)) {
      dispatch(showTimeoutAlert({ type: 'warning', message: Messages.cartChanged.title }));
      return undefined;
    }

    dispatch(reportStep(CHECKOUT_STEPS.PAYMENT, providerId));
    void FirebaseService.addPaymentInfo({
      value: toRupees(order.grandTotal),
      payment_type: providerId,
    });
    const payload = toPlaceOrderRequest(order);
    const { data: placed } = await dispatch(
      createOrder.initiate({ payload, checkoutOrder: order, paymentId: providerId }, UNTRACKED),
    );
    if (!placed) return undefined;

    const { data: payment } = await dispatch(
      payOrder.initiate({ orderId: placed.id, providerId }, UNTRACKED),
    );
    await untilInFront();
    const status = await new Promise<PaymentStatus>((resolve) => {
      const fail = () => resolve('failed');
      if (!payment) return fail();
      const handover = { providerId, payment, tellsOutcome: false, onStatus: resolve };
      dispatch(handOverPayment(handover)).then(fail, fail);
    });
    // Who has signed out meanwhile finds the order in her account.
    return getState().user.access_token ? status : undefined;
  };

const UNTRACKED = { track: false };
