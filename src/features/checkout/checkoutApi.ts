import { AnalyticsService } from '@/analytics/AnalyticsService';
import { CleverTapService } from '@/analytics/CleverTapService';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { metricsCheckoutApplyContinueClick } from '@/analytics/dataLayer';
import { BUILD_NUMBER } from '@/api/buildNumber';
import { followRequest } from '@/api/followRequest';
import { hasAnswer } from '@/api/hasAnswer';
import type {
  CheckoutOrder,
  CreatedOrder,
  PlaceOrderReply,
  PlaceOrderRequest,
  ReviewPackage,
} from '@/api/records/checkout';
import type { RequestFailure } from '@/api/RequestFailure';
import { Messages } from '@/app/Messages';
import { showAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { clearCart, syncCartSuccess, updateLocalOffers } from '@/store/cartActions';
import { receiveErrorCreateOrder, receiveOrder, requestCreateOrder } from '@/store/checkoutActions';
import { setCreatedOrder } from '@/store/ordersActions';
import { paymentApi } from './payment/paymentApi';

interface ReviewRequest {
  /** The quantity of each offer. */
  offers: Record<number, number>;
  /** The address's id. */
  shipping: number | string;
}

interface OrderPlacement {
  payload: PlaceOrderRequest;
  /** What the request was made from. */
  checkoutOrder: CheckoutOrder;
  /** The provider that the customer has chosen. */
  paymentId: string;
}

/** The lines have left the cart with the order. */
const receiveCreateOrder =
  (order: CreatedOrder): AppThunk =>
  (dispatch, getState) => {
    AnalyticsService.placeOrder(order, order.paymentMethod, getState().user.profile);
    void metricsCheckoutApplyContinueClick();
    dispatch(setCreatedOrder(order));
    dispatch(receiveOrder(order));
    dispatch(clearCart());
    dispatch(updateLocalOffers([]));
    dispatch(syncCartSuccess());
    void CrashlyticsService.log('createOrder_success');
  };

/** Without an answer from the backend the order may exist all the same. */
function explain({ status, data }: RequestFailure): string {
  const isRefused = typeof status === 'number' && status >= 400;
  return isRefused
    ? data.detail || Messages.requestError
    : 'We could not find out whether your order was placed. Please look into My Orders before you place it again.';
}

/** From the cart to a paid order. */
export const checkoutApi = paymentApi.injectEndpoints({
  endpoints: (build) => ({
    /** In which packages the cart would be sent, and in which ways each of them can be. */
    getCheckoutReview: build.mutation<{ packages: ReviewPackage[] }, ReviewRequest>({
      query: (body) => ({
        url: '/checkout/review',
        method: 'POST',
        body,
        validateStatus: hasAnswer,
      }),
      extraOptions: { needs: ['packages'] },
      onQueryStarted: ({ offers, shipping }, request) =>
        followRequest(request, {
          name: 'getCheckoutReview',
          error:
            ({ data }) =>
            () => {
              const facts = { ...offers, shipping, ...data, build: BUILD_NUMBER };
              CleverTapService.recordEvent('getCheckoutReview', facts);
            },
          private: true,
        }),
    }),

    /** Never repeated by itself: its answer may have been lost. */
    createOrder: build.mutation<PlaceOrderReply, OrderPlacement>({
      query: ({ payload }) => ({
        url: '/checkout/place-order',
        method: 'POST',
        body: payload,
        validateStatus: hasAnswer,
      }),
      extraOptions: { needs: ['id', 'number'] },
      onQueryStarted: ({ checkoutOrder, paymentId }, request) =>
        followRequest(request, {
          name: 'createOrder',
          attempt: requestCreateOrder(),
          success: ({ id, number }) =>
            receiveCreateOrder({
              ...checkoutOrder,
              id,
              number: String(number),
              paymentMethod: paymentId,
            }),
          error: (failure) => (dispatch) => {
            dispatch(receiveErrorCreateOrder());
            dispatch(showAlert({ alertHeader: 'Error', alertMessage: explain(failure) }));
          },
          private: true,
        }),
    }),
  }),
});

export const { useGetCheckoutReviewMutation, useLazyGetPaymentProvidersQuery } = checkoutApi;
