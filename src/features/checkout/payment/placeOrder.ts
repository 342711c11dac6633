import { FirebaseService } from '@/analytics/FirebaseService';
import { toRupees } from '@/analytics/toRupees';
import { isResponseLost, isServerError, type RequestError } from '@/api/BaseQueryError';
import { createSameUserCheck } from '@/api/createSameUserCheck';
import type { CreatedOrder } from '@/api/records/checkout';
import type { PaymentStatus } from '@/api/records/payments';
import { Messages } from '@/config/Messages';
import { showAlert, showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { receiveErrorCreateOrder, startPlacement } from '@/store/checkoutActions';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { setCreatedOrder } from '@/store/ordersActions';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { checkoutApi } from '../checkoutApi';
import { findLostOrder, resolveLostOrder } from '../lostOrder';
import type { ReviewedOrder } from '../review/composeCheckoutOrder';
import { reportStep } from '../steps/reportStep';
import { findOrderProblem, type OrderProblem } from './findOrderProblem';
import { opensSheet } from './findProvider';
import { payInCheckout } from './payInCheckout';
import { showOrderAlert } from './showOrderAlert';
import { startPayment } from './startPayment';
import type { CheckoutScreen } from './waitForFocus';

interface Placement {
  order: ReviewedOrder;
  providerId: string;
  screen: CheckoutScreen;
}

/** Nobody may take an order for placed that isn't, wherever she is by now. */
const showOrderProblem =
  ({ message, isToldByCart }: OrderProblem, { isInFront }: CheckoutScreen): AppThunk =>
  (dispatch) => {
    if (!isInFront()) {
      const alertMessage = `Your order was not placed. ${message}`;
      dispatch(showAlert({ alertHeader: 'Warning', alertMessage }));
    } else if (!isToldByCart) {
      dispatch(showTimeoutAlert({ type: 'warning', message }));
    }
  };

/** What a missing or bad answer says of an order. */
const explainFailure =
  (error: RequestError): AppThunk<unknown> =>
  (dispatch) => {
    // Without data she has signed out, and the request was given up.
    if (!('data' in error) || isResponseLost(error)) return dispatch(resolveLostOrder());
    const alertMessage = error.data.detail || Messages.requestError;
    // The shop may have made the order before it failed. The general text says "try again later", which
    // would invite a second order.
    if (isServerError(error)) {
      const reason = alertMessage === Messages.requestError ? undefined : alertMessage;
      return dispatch(resolveLostOrder(reason));
    }
    dispatch(receiveErrorCreateOrder());
    return dispatch(showAlert({ alertHeader: 'Error', alertMessage }));
  };

const createOrder =
  ({ order, providerId }: Placement): AppThunk<Promise<CreatedOrder | undefined>> =>
  async (dispatch, getState) => {
    dispatch(reportStep(CHECKOUT_STEPS.PAYMENT, providerId));
    void FirebaseService.addPaymentInfo({
      value: toRupees(order.grandTotal),
      payment_type: providerId,
    });
    const sentAt = Date.now() / 1000 + (getState().cart.cart?.clockDifference ?? 0);
    const placement = { checkoutOrder: order, paymentId: providerId, sentAt };
    const request = checkoutApi.endpoints.createOrder.initiate(placement, { track: false });
    const { error } = await dispatch(request);
    if (error) await dispatch(explainFailure(error));
    return error ? undefined : (getState().orders.createdOrder ?? undefined);
  };

/**
 * Starts a payment while she looks at the checkout. One that was started before she left isn't used:
 * she may have paid the order elsewhere, and the backend refuses a new one then.
 */
const startInFront = async <Start>(
  start: () => Promise<Start>,
  screen: CheckoutScreen,
): Promise<Start | undefined> => {
  if (!(await screen.waitForFocus())) return undefined;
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
  async (dispatch) => {
    const isStillHers = createSameUserCheck();
    const screen: CheckoutScreen = {
      ...placement.screen,
      // The one who comes back to it may be somebody else.
      waitForFocus: async () => (await placement.screen.waitForFocus()) && isStillHers(),
    };
    // She may have placed it before, and only the answer was lost.
    if (await dispatch(findLostOrder())) return undefined;
    const obstacle = await dispatch(findOrderProblem(placement.order));
    if (!isStillHers()) return undefined;
    if (obstacle) {
      dispatch(receiveErrorCreateOrder());
      dispatch(showOrderProblem(obstacle, screen));
      return undefined;
    }
    const created = await dispatch(createOrder(placement));
    if (!created) return undefined;
    const status = await dispatch(payOrder(created, screen));
    const isOpen = await screen.waitForFocus();
    // Who has signed out meanwhile finds the order in her account.
    if (!isStillHers()) return undefined;
    if (!isOpen) {
      dispatch(showOrderAlert(created, status));
      return undefined;
    }
    // Another checkout may have begun since.
    dispatch(setCreatedOrder(created));
    return status;
  };
