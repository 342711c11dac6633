import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { PaymentProvider, PaymentResult, PayOrderResult } from '@/api/records/payments';
import {
  GET_PAYMENT_PROVIDERS_ATTEMPT,
  GET_PAYMENT_PROVIDERS_ERROR,
  GET_PAYMENT_PROVIDERS_SUCCESS,
  PAY_ORDER_ATTEMPT,
  PAY_ORDER_ERROR,
  PAY_ORDER_SUCCESS,
  PROCESS_PAYMENT_ATTEMPT,
  PROCESS_PAYMENT_ERROR,
  PROCESS_PAYMENT_SUCCESS,
  RESET_PAYMENT_PROVIDERS,
  RESET_PAYMENT_STATE,
} from './actionTypes';

/** One attempt to pay an order. There may be several until one succeeds. */
export interface StartedPayment {
  /** The id of the request that started the payment. */
  id: string;
  orderId: number;
}

export const getPaymentProvidersAttempt = (orderId: number) => ({
  type: GET_PAYMENT_PROVIDERS_ATTEMPT,
  orderId,
});
export const getPaymentProvidersSuccess = (availablePaymentProviders: PaymentProvider[]) => ({
  type: GET_PAYMENT_PROVIDERS_SUCCESS,
  availablePaymentProviders,
});
export const getPaymentProvidersError = () => ({ type: GET_PAYMENT_PROVIDERS_ERROR });
export const resetPaymentProviders = () => ({ type: RESET_PAYMENT_PROVIDERS });

export const payOrderByIdAttempt = (startedPayment: StartedPayment | null = null) => ({
  type: PAY_ORDER_ATTEMPT,
  startedPayment,
});
/** Null forgets the payment that was started. */
export const payOrderByIdSuccess = (paymentProviderInfo: PayOrderResult | null) => ({
  type: PAY_ORDER_SUCCESS,
  paymentProviderInfo,
});
export const payOrderByIdError = (error: ApiErrorBody) => ({ type: PAY_ORDER_ERROR, error });

export const processPaymentAttempt = () => ({ type: PROCESS_PAYMENT_ATTEMPT });
export const processPaymentSuccess = (paymentResult: PaymentResult) => ({
  type: PROCESS_PAYMENT_SUCCESS,
  paymentResult,
});
export const processPaymentError = (paymentError: ApiErrorBody) => ({
  type: PROCESS_PAYMENT_ERROR,
  paymentError,
});
/** Forgets the outcome of the last payment. */
export const resetPaymentState = () => ({ type: RESET_PAYMENT_STATE });
