import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { PaymentProvider, PaymentResult, PayOrderResult } from '@/api/records/payments';
import type { clearUserInfo } from './accountActions';
import type { ActionOf } from './ActionOf';
import {
  GET_PAYMENT_PROVIDERS_ATTEMPT,
  GET_PAYMENT_PROVIDERS_ERROR,
  GET_PAYMENT_PROVIDERS_SUCCESS,
  LOG_OUT,
  PAY_ORDER_ATTEMPT,
  PAY_ORDER_ERROR,
  PAY_ORDER_SUCCESS,
  PROCESS_PAYMENT_ATTEMPT,
  PROCESS_PAYMENT_ERROR,
  PROCESS_PAYMENT_SUCCESS,
  RESET_PAYMENT_PROVIDERS,
  RESET_PAYMENT_STATE,
} from './actionTypes';
import type * as paymentActions from './paymentActions';

/** A payment's three stages: the ways to pay, the payment with a provider, its outcome. */
export interface PaymentState {
  /** The order whose ways to pay are shown. */
  orderId: number | null;
  availablePaymentProviders: PaymentProvider[];
  availablePaymentProvidersFetching: boolean;
  availablePaymentProvidersError: boolean;
  /** The payment started last. Everything below is about it. */
  startedPayment: paymentActions.StartedPayment | null;
  paymentProviderInfo: PayOrderResult | null;
  paymentProviderInfoFetching: boolean;
  paymentProviderInfoError: ApiErrorBody | null;
  paymentResult: PaymentResult | null;
  paymentResultFetching: boolean;
  paymentResultError: ApiErrorBody | null;
}

export const initialState: PaymentState = {
  orderId: null,
  availablePaymentProviders: [],
  availablePaymentProvidersFetching: false,
  availablePaymentProvidersError: false,
  startedPayment: null,
  paymentProviderInfo: null,
  paymentProviderInfoFetching: false,
  paymentProviderInfoError: null,
  paymentResult: null,
  paymentResultFetching: false,
  paymentResultError: null,
};

export const busyFields = [
  'availablePaymentProvidersFetching',
  'paymentProviderInfoFetching',
  'paymentResultFetching',
] satisfies (keyof PaymentState)[];

export const unsavedFields = [
  // Set only while the pay-now sheet is open.
  'orderId',
  // Its request ends with the app.
  'startedPayment',
  // It holds the tokens that let the provider take the money.
  'paymentProviderInfo',
] satisfies (keyof PaymentState)[];

export function paymentReducer(
  state = initialState,
  action: ActionOf<typeof paymentActions> | ReturnType<typeof clearUserInfo>,
): PaymentState {
  switch (action.type) {
    case GET_PAYMENT_PROVIDERS_ATTEMPT:
      return {
        ...state,
        orderId: action.orderId,
        availablePaymentProviders: [],
        availablePaymentProvidersFetching: true,
        availablePaymentProvidersError: false,
      };
    case GET_PAYMENT_PROVIDERS_SUCCESS:
      return {
        ...state,
        availablePaymentProviders: action.availablePaymentProviders,
        availablePaymentProvidersFetching: false,
        availablePaymentProvidersError: false,
      };
    case GET_PAYMENT_PROVIDERS_ERROR:
      return {
        ...state,
        orderId: null,
        availablePaymentProvidersFetching: false,
        availablePaymentProvidersError: true,
      };
    case RESET_PAYMENT_PROVIDERS:
      return {
        ...state,
        orderId: null,
        availablePaymentProviders: [],
        availablePaymentProvidersFetching: false,
        availablePaymentProvidersError: false,
      };
    case PAY_ORDER_ATTEMPT:
      return {
        ...state,
        startedPayment: action.startedPayment,
        paymentProviderInfo: null,
        paymentProviderInfoFetching: true,
        paymentProviderInfoError: null,
        // The outcome of an earlier payment must not pass for this one's.
        paymentResult: null,
        paymentResultFetching: false,
        paymentResultError: null,
      };
    case PAY_ORDER_SUCCESS:
      return {
        ...state,
        paymentProviderInfo: action.paymentProviderInfo,
        paymentProviderInfoFetching: false,
        paymentProviderInfoError: null,
      };
    case PAY_ORDER_ERROR:
      return {
        ...state,
        paymentProviderInfo: null,
        paymentProviderInfoFetching: false,
        paymentProviderInfoError: action.error,
      };
    case PROCESS_PAYMENT_ATTEMPT:
      return {
        ...state,
        paymentResult: null,
        paymentResultFetching: true,
        paymentResultError: null,
      };
    case PROCESS_PAYMENT_SUCCESS:
      return {
        ...state,
        paymentResult: action.paymentResult,
        paymentResultFetching: false,
        paymentResultError: null,
      };
    case PROCESS_PAYMENT_ERROR:
      return {
        ...state,
        paymentResult: null,
        paymentResultFetching: false,
        paymentResultError: action.paymentError,
      };
    case RESET_PAYMENT_STATE:
      return {
        ...state,
        paymentResult: null,
        paymentResultFetching: false,
        paymentResultError: null,
      };
    case LOG_OUT:
      return initialState;
    default:
      return state;
  }
}

export const selectPaymentState = (state: { payment: PaymentState }) => state.payment;

/** The payment state if the latest payment is for this order, otherwise the initial state. */
export const selectPaymentOf =
  (orderId: number | undefined) =>
  ({ payment }: { payment: PaymentState }) =>
    payment.startedPayment?.orderId === orderId ? payment : initialState;
