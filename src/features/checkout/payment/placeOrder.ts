import { FirebaseService } from '@/analytics/FirebaseService';
import { toRupees } from '@/analytics/toRupees';
import { markSignIn } from '@/api/markSignIn';
import type { CreatedOrder } from '@/api/records/checkout';
import type { PaymentStatus } from '@/api/records/payments';
import { inTime } from '@/platform/inTime';
import { showAlert, showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { receiveErrorCreateOrder, startPlacement } from '@/store/checkoutActions';
import { tellOfFoundOrder } from '@/store/checkoutMessages';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { setCreatedOrder } from '@/store/ordersActions';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { checkoutApi } from '../checkoutApi';
import { newestOrdersApi, type NewestOrders } from '../newestOrdersApi';
import { recogniseOrder } from '../recogniseOrder';
import type { ReviewedOrder } from '../review/composeCheckoutOrder';
import { reportStep } from '../steps/reportStep';
import { findObstacle, type Obstacle } from './findObstacle';
import { opensSheet } from './findProvider';
import { payInCheckout } from './payInCheckout';
import { startPayment } from './startPayment';
import { stopIfDearer } from './stopIfDearer';
import { tellOfOrder } from './tellOfOrder';
import { toSoughtOrder } from './toSoughtOrder';
import type { CheckoutScreen } from './untilInFront';

/** How long an order waits for the list of her earlier ones, once its cart has been looked at. */
const PATIENCE_MS = 1000;
/** The same when one of them may be this very order. Its answer was lost, so the line is a bad one. */
const PATIENCE_IN_DOUBT_MS = 5000;

interface Placement {
  order: ReviewedOrder;
  providerId: string;
  screen: CheckoutScreen;
}

/** Nobody may take an order for placed that isn't, wherever she is by now. */
const tellOfObstacle =
  ({ message, isToldByCart }: Obstacle, { isInFront }: CheckoutScreen): AppThunk =>
  (dispatch) => {
    if (!isInFront()) {
      const alertMessage = `Your order was not placed. ${message}`;
      dispatch(showAlert({ alertHeader: 'Warning', alertMessage }));
    } else if (!isToldByCart) {
      dispatch(showTimeoutAlert({ type: 'warning', message }));
    }
  };

const createOrder =
  (
    { order, providerId }: Placement,
    newest?: NewestOrders,
  ): AppThunk<Promise<CreatedOrder | undefined>> =>
  async (dispatch, getState) => {
    dispatch(reportStep(CHECKOUT_STEPS.PAYMENT, providerId));
    void FirebaseService.addPaymentInfo({
      value: toRupees(order.grandTotal),
      payment_type: providerId,
    });
    // Where her orders can't be listed now, those before the last lost answer are known still.
    const known = newest
      ? { formerIds: newest.orders.map(({ id }) => id), sentAt: newest.listedAt }
      : getState().checkout.soughtOrder;
    const soughtOrder = known && toSoughtOrder(order, known);
    const placement = { checkoutOrder: order, paymentId: providerId, soughtOrder };
    const request = checkoutApi.endpoints.createOrder.initiate(placement, { track: false });
    const { data } = await dispatch(request);
    return data && (getState().orders.createdOrder ?? undefined);
  };

/**
 * Starts a payment while she looks at the checkout. One that was started before she left isn't used:
 * she may have paid the order elsewhere, and the backend refuses a new one then.
 */
const startInFront = async <Start>(
  start: () => Promise<Start>,
  screen: CheckoutScreen,
): Promise<Start | undefined> => {
  if (!(await screen.untilInFront())) return undefined;
  const started = await start();
  return screen.isInFront() ? started : startInFront(start, screen);
};

const payOrder =
  (order: CreatedOrder, screen: CheckoutScreen): AppThunk<Promise<PaymentStatus>> =>
  async (dispatch) => {
    const { id: orderId, paymentMethod: providerId } = order;
    const ask = () => dispatch(startPayment({ orderId, providerId }));
    const start = await (opensSheet(providerId) ? startInFront(ask, screen) : ask());
    if (!start) return PAYMENT_STATUS.FAILED;
    if (!('payment' in start)) return start.status;
    return dispatch(payInCheckout(order, start, screen));
  };

/**
 * Places the order and has it paid, wherever she goes meanwhile. Gives how the payment ended, or
 * nothing when there is nothing to lead her to: the cart has changed, the backend has refused, or she
 * has closed the checkout. One order is placed at a time, so there may be no placement at all.
 */
export const placeOrder =
  (placement: Placement): AppThunk<Promise<PaymentStatus | undefined> | undefined> =>
  (dispatch, getState) => {
    if (getState().checkout.isFetching) return undefined;
    dispatch(startPlacement());
    return dispatch(followPlacement(placement));
  };

const followPlacement =
  (placement: Placement): AppThunk<Promise<PaymentStatus | undefined>> =>
  async (dispatch, getState) => {
    const { order } = placement;
    const isStillHers = markSignIn();
    const screen: CheckoutScreen = {
      ...placement.screen,
      // The one who comes back to it may be somebody else.
      untilInFront: async () => (await placement.screen.untilInFront()) && isStillHers(),
    };
    const { getNewestOrders } = newestOrdersApi.endpoints;
    const listing = dispatch(getNewestOrders.initiate(undefined, { track: false }));
    const obstacle = await dispatch(findObstacle(order));
    const patience = getState().checkout.soughtOrder ? PATIENCE_IN_DOUBT_MS : PATIENCE_MS;
    const { data: newest } = await inTime(listing, patience, { data: undefined });
    listing.abort();
    if (!isStillHers()) return undefined;
    // She has placed it before: only the answer was lost.
    if (newest && dispatch(recogniseOrder(newest.orders, tellOfFoundOrder))) return undefined;
    if (obstacle) {
      dispatch(receiveErrorCreateOrder());
      dispatch(tellOfObstacle(obstacle, screen));
      return undefined;
    }
    const created = await dispatch(createOrder(placement, newest));
    if (!created || (await dispatch(stopIfDearer(created, screen)))) return undefined;
    const status = await dispatch(payOrder(created, screen));
    const isOpen = await screen.untilInFront();
    // Who has signed out meanwhile finds the order in her account.
    if (!isStillHers()) return undefined;
    if (!isOpen) {
      dispatch(tellOfOrder(created, status));
      return undefined;
    }
    // Another checkout may have begun since.
    dispatch(setCreatedOrder(created));
    return status;
  };
