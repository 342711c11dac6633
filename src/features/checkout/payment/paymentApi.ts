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
} from '@/store/paymentActions';
import { setOrderProcessingPayment } from '@/store/processingPayments';
import { showPaymentAlert } from '../paymentMessages';
import { isWallet } from './isWallet';

interface PaymentStart {
  orderId: number;
  providerId: string;
  /** Tell the customer when the payment is refused, whatever the provider. */
  tellsRefusal?: boolean;
}

interface PaymentOutcome {
  report: PaymentReport;
  /** What came with the start of the payment. */
  paymentData?: PayOrderResult['paymentData'];
  /** The screen tells the customer of the result by itself. */
  skipNotification?: boolean;
}

/** Why an order needs no payment any more, if that is what the backend refuses it for. */
export const getRefusal = (failure: ApiFailure | null) =>
  Number(failure?.status) === 409 ? failure?.detail : undefined;

const getPaidOrderId = ({ order_id, ORDERID, payload }: PaymentReport) =>
  order_id ?? ORDERID ?? payload?.payment.entity.notes.order_id;

const receiveResult =
  ({ report, skipNotification }: PaymentOutcome, result: PaymentResult): AppThunk =>
  (dispatch, getState) => {
    const { status, message } = result;
    dispatch(processPaymentSuccess(result));
    // What she has spent decides a business customer's prices.
    if (getState().user.profile?.b2b) {
      void dispatch(loadAnew(cartApi.endpoints.getCart, undefined));
    }
    if (status !== 'failed') dispatch(setOrderProcessingPayment(getPaidOrderId(report)));
    void CrashlyticsService.log('process_payment_success');
    if (!skipNotification) dispatch(showPaymentAlert(status, message));
  };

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
      onQueryStarted: ({ providerId, tellsRefusal }, request) =>
        followRequest(request, {
          name: 'payOrder',
          attempt: payOrderByIdAttempt(),
          success: (payment) => (dispatch) => {
            dispatch(payOrderByIdSuccess(payment));
            if (isWallet(providerId)) {
              dispatch(showPaymentAlert(payment.paid ? 'success' : 'failed'));
            }
          },
          error:
            ({ data }) =>
            (dispatch) => {
              if (tellsRefusal || isWallet(providerId)) {
                dispatch(showPaymentAlert('failed', getRefusal(data)));
              }
              dispatch(payOrderByIdError(data));
            },
          private: true,
        }),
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
          attempt: processPaymentAttempt(),
          success: (result) => receiveResult(outcome, result),
          error: ({ data }) => processPaymentError(data),
          private: true,
          showAlert: true,
        }),
    }),
  }),
});
