/*
 * Adds the requests about returns to the shared marketplace API: creating, changing and cancelling
 * them, and loading lists, reasons and labels. Each endpoint describes its request in `query` and
 * hands its progress to `followRequest`, which gets the actions for the store and what to reload.
 * The lists of returns carry the tag "Returns", and the mutations that change a return invalidate
 * it. The returns of the open order are also copied to the `orders` state, so a cancellation
 * refreshes them separately.
 */
import { followRequest } from '@/api/followRequest';
import { FORCE_REFETCH } from '@/api/forceRefetch';
import { marketplaceApi } from '@/api/marketplaceApi';
import type {
  CreatedSalesReturn,
  ReturnableSalesItem,
  ReturnDeliveryOptions,
  ReturnDeliveryOptionsRequest,
  ReturnMediaFile,
  ReturnReason,
  SalesReturn,
  SalesReturnRequest,
} from '@/api/records/returns';
import { showErrorThen } from '@/api/showErrorBody';
import { idOf, isQuiet, type OrderArg } from '@/features/orders/OrderArg';
import { readFile } from '@/features/orders/readFile';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import {
  receiveCancelReturn,
  receiveErrorCancelReturn,
  receiveErrorOrderReturns,
  receiveErrorReturnReason,
  receiveOrderReturns,
  receiveReturnReason,
  requestCancelReturn,
  requestOrderReturns,
} from '@/store/ordersActions';

/** Some responses take minutes. */
const SLOW_TIMEOUT_MS = 300_000;

/**
 * `toSorted` makes a new array and leaves the response as it is. Returns created at 1, 3 and 2
 * come out as 3, 2, 1.
 */
const newestFirst = (returns: SalesReturn[]) => returns.toSorted((a, b) => b.created - a.created);

const receiveCancellation = (): AppThunk => (dispatch) => {
  dispatch(receiveCancelReturn());
  dispatch(showTimeoutAlert({ type: 'warning', message: 'Return was cancelled' }));
};

/** Refetches all cached lists of returns. */
const reloadReturns = () => marketplaceApi.util.invalidateTags(['Returns']);

/**
 * Refetches the cached lists of returns, and this order's returns in the store. Leaves the store alone if
 * another order is open by now: the response would replace the returns of that order.
 */
const reloadReturnsOf =
  (orderId: number): AppThunk =>
  (dispatch, getState) => {
    // This comes before the check below, so the cached lists are refetched even if another order
    // is open.
    dispatch(reloadReturns());
    const { orderInfo } = getState().orders;
    // With order 9 open, a cancellation in order 5 stops here. If no order is open, there is
    // nothing to overwrite, and the request goes ahead.
    if (orderInfo && orderInfo.id !== orderId) return;
    // Forces a new request, since a cached answer would still contain the cancelled return.
    // `returnsApi` is defined further down, which works because this runs only after the module
    // has loaded.
    void dispatch(returnsApi.endpoints.getOrderReturns.initiate(orderId, FORCE_REFETCH));
  };

export const returnsApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    createSalesReturn: build.mutation<Partial<CreatedSalesReturn>, SalesReturnRequest>({
      query: (body) => ({
        url: '/sales/sales-return',
        method: 'POST',
        body,
      }),
      extraOptions: { apiVersion: 'v3', timeout: SLOW_TIMEOUT_MS, needs: [] },
      // There is no `success` action here: the new return reaches the lists through their refetch.
      onQueryStarted: (_return, request) =>
        followRequest(request, {
          name: 'createSalesReturn',
          reload: reloadReturns,
          private: true,
        }),
    }),

    /** The price of the courier's pickup, and the address for self shipping. */
    deliveryPriceCalculator: build.mutation<ReturnDeliveryOptions, ReturnDeliveryOptionsRequest>({
      query: (body) => ({
        url: '/sales/delivery/return-delivery-options',
        method: 'POST',
        body,
      }),
      extraOptions: { timeout: SLOW_TIMEOUT_MS, needs: [] },
      // This only asks for options and changes no return, so it has nothing to reload.
      onQueryStarted: (_items, request) =>
        followRequest(request, { name: 'deliveryPriceCalculator', private: true }),
    }),

    /** The label for a self-shipped package, as a PDF. */
    downloadSelfShipLabel: build.mutation<ArrayBuffer, { id: number }>({
      // The response is a file, so it needs its own handler in place of JSON parsing. A refusal
      // still arrives as the JSON body of the error.
      query: ({ id }) => ({
        url: `/sales/sales-return/${id}/self-ship-label`,
        responseHandler: readFile,
      }),
      extraOptions: { timeout: SLOW_TIMEOUT_MS },
      onQueryStarted: (_return, request) =>
        followRequest(request, { name: 'downloadSelfShipLabel', private: true }),
    }),

    /** `id` is the id of the returned item. The photos replace its old photos. */
    updateReturnItemPhotos: build.mutation<unknown, { id: number; photos: ReturnMediaFile[] }>({
      // `photos` has to be the complete list, including the photos that stay. To add one photo to
      // two old ones, send all three.
      query: (body) => ({ url: '/sales/return-item/photos', method: 'PATCH', body }),
      onQueryStarted: (_photos, request) =>
        followRequest(request, {
          name: 'updateReturnItemPhotos',
          reload: reloadReturns,
          private: true,
        }),
    }),

    /**
     * `id` is the id of the shipment that delivered the parts. `unpackVideo` is the video's full path in the
     * cloud storage.
     */
    updateUnpackVideo: build.mutation<unknown, { id: number; unpackVideo: string }>({
      query: ({ id, unpackVideo }) => ({
        url: `/logistic/shipment/${id}/unpack-video`,
        method: 'PATCH',
        body: { unpackVideo },
      }),
      // A return record carries the video of its shipment, so the lists are out of date after this
      // change, too.
      onQueryStarted: (_video, request) =>
        followRequest(request, {
          name: 'updateUnpackVideo',
          reload: reloadReturns,
          private: true,
        }),
    }),

    cancelSalesReturn: build.mutation<unknown, { orderId: number; returnId: number }>({
      // `orderId` isn't sent. The caller passes it so that the right order's returns can be
      // reloaded afterwards.
      query: ({ returnId }) => ({
        url: `/sales/sales-return/${returnId}/remove`,
        method: 'DELETE',
      }),
      onQueryStarted: ({ orderId }, request) =>
        followRequest(request, {
          name: 'cancelSalesReturn',
          attempt: requestCancelReturn(),
          success: receiveCancellation,
          error: showErrorThen(receiveErrorCancelReturn),
          // The reload also follows a lost response, when the return may have been cancelled all
          // the same.
          reload: () => reloadReturnsOf(orderId),
          private: true,
        }),
    }),

    getReturnReasons: build.query<ReturnReason[], void>({
      // The key `type[]` occurs four times, which a plain object of parameters can't express, so
      // it is written into the URL.
      query: () =>
        '/sales/return-reason/list?type[]=damage&type[]=simple&type[]=wrong&type[]=modification',
      extraOptions: { needs: 'list' },
      onQueryStarted: (_none, request) =>
        followRequest(request, {
          name: 'getReturnReasons',
          success: receiveReturnReason,
          // The reducer gets only the body of the error, without the status.
          error: ({ data }) => receiveErrorReturnReason(data),
          private: true,
        }),
    }),

    getOrderReturns: build.query<SalesReturn[], OrderArg>({
      // The argument comes in more than one form, so the id is read with `idOf`, here and in the
      // tag below.
      query: (order) => `/sales/order/${idOf(order)}/returns`,
      extraOptions: { needs: 'list' },
      transformResponse: newestFirst,
      // The first tag refetches this list along with all others. The second also ties it to its
      // order, so invalidating that order's info refetches just the returns that belong to it.
      providesTags: (_returns, _error, order) => [
        'Returns',
        { type: 'OrderInfo', id: idOf(order) },
      ],
      // A response ends up in the `orders` state as well as in the cache. That state holds the
      // returns of one order at a time, which is why `reloadReturnsOf` checks the open order
      // before it starts this query.
      onQueryStarted: (order, request) =>
        followRequest(request, {
          name: 'getOrderReturns',
          attempt: requestOrderReturns(),
          success: receiveOrderReturns,
          error: ({ data }) => receiveErrorOrderReturns(data),
          isQuiet: isQuiet(order),
          private: true,
          replacesOlder: true,
        }),
    }),

    /** One page of all returns of a customer. `page` counts from 1. */
    getCustomerReturns: build.query<SalesReturn[], { customerId: number; page: number }>({
      // Customer and page together form the cache key, so each page is an entry of its own. The
      // sorting applies within a page and doesn't merge pages.
      query: ({ customerId, page }) => ({
        url: `/sales/customer-returns/${customerId}`,
        params: { page },
      }),
      extraOptions: { needs: 'list' },
      transformResponse: newestFirst,
      providesTags: ['Returns'],
      onQueryStarted: (_page, request) =>
        followRequest(request, { name: 'getCustomerReturns', private: true }),
    }),

    /** The items of all orders that can still be returned. */
    getAbleForReturn: build.query<ReturnableSalesItem[], void>({
      query: () => '/sales/sales-item/able-for-return',
      extraOptions: { needs: 'list' },
      // This query has no tags, so invalidating "Returns" doesn't refetch it. It is loaded again
      // when a caller triggers it.
      onQueryStarted: (_none, request) =>
        followRequest(request, { name: 'getAbleForReturn', private: true }),
    }),
  }),
});

/**
 * The lazy hooks send nothing on render: the component calls the returned trigger when it needs
 * the data.
 */
export const {
  useCreateSalesReturnMutation,
  useDeliveryPriceCalculatorMutation,
  useDownloadSelfShipLabelMutation,
  useUpdateReturnItemPhotosMutation,
  useUpdateUnpackVideoMutation,
  useCancelSalesReturnMutation,
  useLazyGetReturnReasonsQuery,
  useLazyGetOrderReturnsQuery,
  useLazyGetCustomerReturnsQuery,
  useLazyGetAbleForReturnQuery,
} = returnsApi;
