import type { SerializedError } from '@reduxjs/toolkit';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { cartApi } from '@/api/cartApi';
import { followRequest } from '@/api/followRequest';
import { loadAnew } from '@/api/loadAnew';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { ApiFailure } from '@/api/records/ApiFailure';
import type { OrderDetails } from '@/api/records/orders';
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
  type StartedPayment,
} from '@/store/paymentActions';
import { PAYMENT_STATUS } from '@/store/paymentStatus';
import { setOrderProcessingPayment } from '@/store/processingPayments';
import { PAYMENT_MESSAGES, showPaymentAlert } from '../paymentMessages';
import { opensSheet } from './findProvider';
import { isWallet } from './isWallet';
import { recordFor, recordResult } from './recordResult';

/** The payment waits for it. */
const ORDER_TOTAL_TIMEOUT_MS = 3000;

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
}

/** Why an order needs no payment any more, if that is what the backend refuses it for. */
export const getRefusal = (failure: ApiFailure | null) =>
  Number(failure?.status) === 409 ? failure?.detail : undefined;

/** Whether the money may have gone all the same: nobody has said that it hasn't. */
export const mayBePaid = (providerId: string, failure: RequestFailure | SerializedError) =>
  !opensSheet(providerId) && (!('data' in failure) || isAnswerLost(failure));

/** What a business customer has spent decides her prices. */
const priceForBusiness = (): AppThunk => (dispatch, getState) => {
  if (getState().user.profile?.b2b) void dispatch(loadAnew(cartApi.endpoints.getCart, undefined));
};

const receiveResult =
  (started: StartedPayment, result: PaymentResult): AppThunk =>
  (dispatch) => {
    dispatch(recordResult(started, result));
    dispatch(priceForBusiness());
    void CrashlyticsService.log('process_payment_success');
  };

/** She has paid at the provider's, and only the backend can't be told: it hears of it from there. */
export const PENDING_RESULT: PaymentResult = {
  status: PAYMENT_STATUS.PENDING,
  message: PAYMENT_MESSAGES.pending,
};

/** Paying an order that exists, in three stages, which the payment state follows. */
export const paymentApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    /** The pay-now sheet opens as soon as this is asked. */
    getPaymentProviders: build.query<{ items: PaymentProvider[] }, number>({
      query: (orderId) => `/sales/payment/providers/${orderId}`,
      extraOptions: { lists: ['items'] },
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

    /** What an order really costs, to be known before it is paid. Its own page hears nothing of it. */
    getOrderTotal: build.query<number, number>({
      query: (orderId) => `/sales/order/${orderId}/info`,
      transformResponse: ({ grand_total }: OrderDetails) => grand_total,
      extraOptions: { needs: ['grand_total'], timeout: ORDER_TOTAL_TIMEOUT_MS },
      onQueryStarted: (_orderId, request) =>
        followRequest(request, { name: 'getOrderTotal', isQuiet: true }),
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
      }),
      extraOptions: { needs: ['status'] },
      onQueryStarted({ started, report }, request) {
        const isCancelled = Boolean(report.paymentCanceled);
        followRequest(request, {
          name: 'processPayment',
          attempt: recordFor(started, processPaymentAttempt()),
          success: (result) => receiveResult(started, result),
          error: ({ data }) =>
            isCancelled
              ? recordFor(started, processPaymentError(data))
              : receiveResult(started, PENDING_RESULT),
          private: true,
          showAlert: isCancelled,
        });
      },
    }),
  }),
});
