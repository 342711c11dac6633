import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { followRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';
import type {
  PaymentProvider,
  PaymentReport,
  PaymentResult,
  PayOrderResult,
} from '@/api/records/payments';
import { refetchOrder } from '@/features/orders/ordersApi';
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
import { recordFor } from './recordResult';

export interface PaymentStart {
  orderId: number;
  providerId: string;
}

interface PaymentOutcome {
  started: StartedPayment;
  report: PaymentReport;
  /** From the response that started the payment. */
  paymentData?: PayOrderResult['paymentData'];
}

/** Paying an order that exists, in three stages, which the payment state follows. */
export const paymentApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    /** Requesting the providers opens the pay-now sheet. */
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

    /** Starts a payment with a provider. For the wallet and a bank transfer, this is the whole payment. */
    payOrder: build.mutation<PayOrderResult, PaymentStart>({
      query: ({ orderId, providerId }) => ({
        url: `/sales/order/pay/${orderId}/${encodeURIComponent(providerId)}`,
        method: 'POST',
        params: { noRender: 1, context: 'mobile' },
        body: {},
      }),
      // Reject an empty response: it doesn't tell whether the order is paid.
      extraOptions: { needs: [] },
      onQueryStarted({ orderId }, request) {
        const started = { id: request.requestId, orderId };
        followRequest(request, {
          name: 'payOrder',
          attempt: payOrderByIdAttempt(started),
          success: (payment) => recordFor(started, payOrderByIdSuccess(payment)),
          error: ({ data }) => recordFor(started, payOrderByIdError(data)),
          reload: (hasSucceeded) => (hasSucceeded ? undefined : refetchOrder(orderId)),
          private: true,
        });
      },
    }),

    /** Reports to the shop how the payment in the provider's sheet ended. */
    processPayment: build.mutation<PaymentResult, PaymentOutcome>({
      query: ({ report, paymentData }) => ({
        url: '/sales/payment/process',
        method: 'POST',
        params: paymentData,
        body: report,
      }),
      extraOptions: { needs: ['status'] },
      onQueryStarted: ({ started, report }, request) =>
        followRequest(request, {
          name: 'processPayment',
          attempt: recordFor(started, processPaymentAttempt()),
          success: (result) => {
            void CrashlyticsService.log('process_payment_success');
            return recordFor(started, processPaymentSuccess(result));
          },
          error: ({ data }) => recordFor(started, processPaymentError(data)),
          private: true,
          // Show an error only for a cancelled payment: the shop hears of others from the provider, too.
          showAlert: report.paymentCanceled,
        }),
    }),
  }),
});
