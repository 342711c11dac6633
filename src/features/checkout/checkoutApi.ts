import { AnalyticsService } from '@/analytics/AnalyticsService';
import { CleverTapService } from '@/analytics/CleverTapService';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { metricsCheckoutApplyContinueClick } from '@/analytics/dataLayer';
import { BUILD_NUMBER } from '@/api/buildNumber';
import { followRequest } from '@/api/followRequest';
import type {
  CheckoutOrder,
  CreatedOrder,
  PlaceOrderReply,
  ReviewPackage,
} from '@/api/records/checkout';
import type { UnixTime } from '@/api/records/orders';
import type { AppThunk } from '@/store/AppThunk';
import { receiveOrder, requestCreateOrder } from '@/store/checkoutActions';
import { refreshOrdersList, setCreatedOrder } from '@/store/ordersActions';
import { paymentApi } from './payment/paymentApi';
import { toPlaceOrderRequest } from './payment/toPlaceOrderRequest';

interface ReviewRequest {
  /** The quantity of each offer. */
  offers: Record<number, number>;
  /** The address's id. */
  shipping: number | string;
}

interface OrderPlacement {
  checkoutOrder: CheckoutOrder;
  /** The provider that the customer has chosen. */
  paymentId: string;
  /** By the shop's clock. */
  sentAt: UnixTime;
}

const receiveCreateOrder =
  (order: CreatedOrder): AppThunk =>
  (dispatch, getState) => {
    dispatch(setCreatedOrder(order));
    dispatch(receiveOrder(order));
    AnalyticsService.placeOrder(order, order.paymentMethod, getState().user.profile);
    void metricsCheckoutApplyContinueClick();
    void CrashlyticsService.log('createOrder_success');
  };

export const checkoutApi = paymentApi.injectEndpoints({
  endpoints: (build) => ({
    /** Splits the cart into packages, and lists the delivery options of each. */
    getCheckoutReview: build.mutation<{ packages: ReviewPackage[] }, ReviewRequest>({
      query: (body) => ({
        url: '/checkout/review',
        method: 'POST',
        body,
      }),
      extraOptions: { lists: ['packages'], onlyReads: true },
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

    /** Never retried automatically: if only the response was lost, a retry would order twice. */
    createOrder: build.mutation<PlaceOrderReply, OrderPlacement>({
      query: ({ checkoutOrder }) => ({
        url: '/checkout/place-order',
        method: 'POST',
        body: toPlaceOrderRequest(checkoutOrder),
      }),
      extraOptions: { needs: ['id'] },
      onQueryStarted: ({ checkoutOrder, paymentId, sentAt }, request) =>
        followRequest(request, {
          name: 'createOrder',
          attempt: requestCreateOrder({
            lines: checkoutOrder.packages.flatMap(({ items }) => items),
            sentAt,
          }),
          success: ({ id, number }) =>
            receiveCreateOrder({
              ...checkoutOrder,
              id,
              number: String(number ?? id),
              paymentMethod: paymentId,
            }),
          reload: refreshOrdersList,
          private: true,
        }),
    }),
  }),
});

export const { useGetCheckoutReviewMutation, useLazyGetPaymentProvidersQuery } = checkoutApi;
