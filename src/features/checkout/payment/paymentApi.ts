import type { SerializedError, UnknownAction } from '@reduxjs/toolkit';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { cartApi } from '@/api/cartApi';
import { followRequest } from '@/api/followRequest';
import { hasAnswer } from '@/api/hasAnswer';
import { loadAnew } from '@/api/loadAnew';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { ApiFailure } from '@/api/records/ApiFailure';
import type {
  PaymentProvider,
  PaymentReport,
  PaymentResult,
  PayOrderResult,
} from '@/api/records/payments';
import { isAnswerLost, type RequestFailure } from '@/api/RequestFailure';
import { reloadOrder } from '@/features/orders/ordersApi';
import type { AppThunk } from '@/store/AppThunk';
import {
  getPaymentProvidersAttempt,
  getPaymentProvidersError,
  getPaymentProvidersSuccess,
  payOrderByIdAttempt,
  payOrderByIdError,
  payOrderByIdSuccess,
  processPaymentAttempt,
  processPaymentError,
  processPaymentSuccess,
  type StartedPayment,
} from '@/store/paymentActions';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { setOrderProcessingPayment } from '@/store/processingPayments';
import { PAYMENT_MESSAGES, showPaymentAlert } from '../paymentMessages';
import { isWallet } from './isWallet';
import { opensSheet } from './opensSheet';

export interface PaymentStart {
  orderId: number;
  providerId: string;
  /** Tell the customer when the payment is refused, whatever the provider. */
  tellsRefusal?: boolean;
}

interface PaymentOutcome {
  started: StartedPayment;
  report: PaymentReport;
  /** What came with the start of the payment. */
  paymentData?: PayOrderResult['paymentData'];
  /** The screen tells the customer of the result by itself. */
  skipNotification?: boolean;
}

/** Why an order needs no payment any more, if that is what the backend refuses it for. */
export const getRefusal = (failure: ApiFailure | null) =>
  Number(failure?.status) === 409 ? failure?.detail : undefined;

/** Whether the money may have gone all the same: nobody has said that it hasn't. */
export const mayBePaid = (providerId: string, failure: RequestFailure | SerializedError) =>
  !opensSheet(providerId) && (!('data' in failure) || isAnswerLost(failure));

const isLast =
  ({ id }: StartedPayment): AppThunk<boolean> =>
  (_dispatch, getState) =>
    getState().payment.startedPayment?.id === id;

/** Records news of a payment, unless another one was started since: screens show the last one. */
const recordFor =
  (started: StartedPayment, news: UnknownAction): AppThunk =>
  (dispatch) => {
    if (dispatch(isLast(started))) dispatch(news);
  };

/** What a business customer has spent decides her prices. */
const priceForBusiness = (): AppThunk => (dispatch, getState) => {
  if (getState().user.profile?.b2b) void dispatch(loadAnew(cartApi.endpoints.getCart, undefined));
};

const receiveResult =
  ({ started, skipNotification }: PaymentOutcome, result: PaymentResult): AppThunk =>
  (dispatch) => {
    const { status, message } = result;
    dispatch(recordFor(started, processPaymentSuccess(result)));
    dispatch(priceForBusiness());
    const isFailed = status === PAYMENT_STATUS.FAILED;
    // A newer payment of the same order may have succeeded.
    if (!isFailed || dispatch(isLast(started))) {
      dispatch(setOrderProcessingPayment(started.orderId, isFailed));
    }
    void CrashlyticsService.log('process_payment_success');
    if (!skipNotification) dispatch(showPaymentAlert(status, message));
  };

/** She has paid at the provider's, and only the backend can't be told: it hears of it from there. */
const receiveNoResult = (outcome: PaymentOutcome, failure: ApiFailure): AppThunk =>
  outcome.report.paymentCanceled
    ? recordFor(outcome.started, processPaymentError(failure))
    : receiveResult(outcome, { status: PAYMENT_STATUS.PENDING, message: PAYMENT_MESSAGES.pending });

/** Paying an order that exists, in three stages, which the payment state follows. */
export const paymentApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    /** The pay-now sheet opens as soon as this is asked. */
    getPaymentProviders: build.query<{ items: PaymentProvider[] }, number>({
      query: (orderId) => `/sales/payment/providers/${orderId}`,
      extraOptions: { needs: ['items'] },
      onQueryStarted: (orderId, request) =>
        followRequest(request, {
          name: 'getPaymentProviders',
          attempt: getPaymentProvidersAttempt(orderId),
          success: ({ items }) => getPaymentProvidersSuccess(items),
          error: getPaymentProvidersError,
          private: true,
          showAlert: true,
          replacesOlder: true,
        }),
    }),

    /** Starts a payment with a provider. From the wallet it is all of it. */
    payOrder: build.mutation<PayOrderResult, PaymentStart>({
      query: ({ orderId, providerId }) => ({
        url: `/sales/order/pay/${orderId}/${encodeURIComponent(providerId)}`,
        method: 'POST',
        params: { noRender: 1, context: 'mobile' },
        body: {},
      }),
      onQueryStarted({ orderId, providerId, tellsRefusal }, request) {
        const started = { id: request.requestId, orderId };
        followRequest(request, {
          name: 'payOrder',
          attempt: (dispatch) => {
            dispatch(payOrderByIdAttempt(started));
            // The money may go from here on.
            if (!opensSheet(providerId)) dispatch(setOrderProcessingPayment(orderId));
          },
          success: (payment) => (dispatch) => {
            dispatch(recordFor(started, payOrderByIdSuccess(payment)));
            if (!opensSheet(providerId)) dispatch(priceForBusiness());
            if (isWallet(providerId)) {
              dispatch(
                showPaymentAlert(payment.paid ? PAYMENT_STATUS.SUCCESS : PAYMENT_STATUS.FAILED),
              );
            }
          },
          error: (failure) => (dispatch) => {
            const isPending = mayBePaid(providerId, failure);
            if (!isPending && !opensSheet(providerId)) {
              dispatch(setOrderProcessingPayment(orderId, true));
            }
            if (tellsRefusal || isWallet(providerId)) {
              dispatch(
                showPaymentAlert(
                  isPending ? PAYMENT_STATUS.PENDING : PAYMENT_STATUS.FAILED,
                  getRefusal(failure.data),
                ),
              );
            }
            dispatch(recordFor(started, payOrderByIdError(failure.data)));
          },
          reload: (hasSucceeded) => (hasSucceeded ? undefined : reloadOrder(orderId)),
          private: true,
        });
      },
    }),

    /** Tells the backend how the customer got on in the provider's own sheet. */
    processPayment: build.mutation<PaymentResult, PaymentOutcome>({
      query: ({ report, paymentData }) => ({
        url: '/sales/payment/process',
        method: 'POST',
        params: paymentData,
        body: report,
        validateStatus: hasAnswer,
      }),
      extraOptions: { needs: ['status'] },
      onQueryStarted: (outcome, request) =>
        followRequest(request, {
          name: 'processPayment',
          attempt: recordFor(outcome.started, processPaymentAttempt()),
          success: (result) => receiveResult(outcome, result),
          error: ({ data }) => receiveNoResult(outcome, data),
          private: true,
          showAlert: Boolean(outcome.report.paymentCanceled),
        }),
    }),
  }),
});
