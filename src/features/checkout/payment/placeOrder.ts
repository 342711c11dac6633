import { FirebaseService } from '@/analytics/FirebaseService';
import { toRupees } from '@/analytics/toRupees';
import { isResponseLost, isServerError, type RequestError } from '@/api/BaseQueryError';
import { cartApi } from '@/api/cartApi';
import { createSameUserCheck } from '@/api/createSameUserCheck';
import type { CreatedOrder } from '@/api/records/checkout';
import type { PaymentStatus } from '@/api/records/payments';
import { refetchQuery } from '@/api/refetchQuery';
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
import { payInCheckout } from './payInCheckout';
import { opensSheet } from './paymentProviders';
import { showOrderAlert } from './showOrderAlert';
import { startPayment } from './startPayment';
import type { CheckoutScreen } from './waitForFocus';

interface Placement {
  order: ReviewedOrder;
  providerId: string;
  screen: CheckoutScreen;
}

/** Says that the order wasn't placed: in an alert if the customer has left the checkout. */
const showOrderProblem =
  ({ message, isShown }: OrderProblem, { isInFront }: CheckoutScreen): AppThunk =>
  (dispatch) => {
    if (!isInFront()) {
      const alertMessage = `Your order was not placed. ${message}`;
      dispatch(showAlert({ alertHeader: 'Warning', alertMessage }));
    } else if (!isShown) {
      dispatch(showTimeoutAlert({ type: 'warning', message }));
    }
  };

/** Handles a failed placement. The order may exist all the same. */
const explainFailure =
  (error: RequestError): AppThunk<unknown> =>
  (dispatch) => {
    // An error without data comes from a request that a sign-out has aborted.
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
 * Starts a payment while the checkout is focused. If the customer leaves it during the request, another
 * payment is started on return: the shop refuses that one if the order was paid elsewhere.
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
    const requestStart = () => dispatch(startPayment({ orderId, providerId }));
    const start = await (opensSheet(providerId)
      ? startInFront(requestStart, screen)
      : requestStart());
    if (!start) return PAYMENT_STATUS.FAILED;
    if (!('payment' in start)) return start.status;
    return dispatch(payInCheckout(order, start, screen));
  };

/**
 * Places the order and pays for it, even if the customer leaves the checkout meanwhile. Resolves to the
 * payment's status, or to undefined if the success page must not open: the order wasn't placed, the
 * checkout was closed, or the customer has signed out. Returns undefined at once while another order is
 * being placed.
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
    const isSameUser = createSameUserCheck();
    const screen: CheckoutScreen = {
      ...placement.screen,
      // Another customer may have signed in before the checkout is focused again.
      waitForFocus: async () => (await placement.screen.waitForFocus()) && isSameUser(),
    };
    // The order may exist already: an earlier placement may have lost only its response.
    if (await dispatch(findLostOrder())) return undefined;
    const problem = await dispatch(findOrderProblem(placement.order));
    if (!isSameUser()) return undefined;
    if (problem) {
      dispatch(receiveErrorCreateOrder());
      dispatch(showOrderProblem(problem, screen));
      return undefined;
    }
    const created = await dispatch(createOrder(placement));
    if (!created) return undefined;
    const status = await dispatch(payOrder(created, screen));
    const isOpen = await screen.waitForFocus();
    // After a sign-out, show nothing: the order is in the customer's account.
    if (!isSameUser()) return undefined;
    if (!isOpen) {
      dispatch(showOrderAlert(created, status));
      // As on the success page. Until the cart is loaded, the next start of the app would report the order again.
      void dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
      return undefined;
    }
    // A checkout opened since may have cleared the created order.
    dispatch(setCreatedOrder(created));
    return status;
  };
