import { followRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';
import { partApi } from '@/api/partApi';
import type {
  ActiveOrderItem,
  CancelReason,
  OrderDetails,
  OrderItem,
  OrdersListReply,
  OrdersListRequest,
  OrdersTabKey,
  OrderTotals,
  Shipment,
} from '@/api/records/orders';
import type { OrderPayment } from '@/api/records/payments';
import type { ApiVersion } from '@/api/serviceNames';
import { showErrorBody } from '@/api/showErrorBody';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import {
  receiveCancelReasons,
  receiveErrorCancelReasons,
  receiveErrorOrderInfo,
  receiveErrorOrderItems,
  receiveErrorOrderPayments,
  receiveErrorOrderShipments,
  receiveErrorOrdersList,
  receiveErrorOrderTotals,
  receiveOrderInfo,
  receiveOrderItems,
  receiveOrderPayments,
  receiveOrderShipments,
  receiveOrdersList,
  receiveOrderTotals,
  refreshOrdersList,
  requestCancelReasons,
  requestOrderInfo,
  requestOrderItems,
  requestOrderPayments,
  requestOrderShipments,
  requestOrdersList,
  requestOrderTotals,
} from '@/store/ordersActions';
import { getSalesItems } from './items/salesStates';
import { idOf, isQuiet, type OrderArg } from './OrderArg';

const V2: { apiVersion: ApiVersion } = { apiVersion: 'v2' };

export interface OrdersArgs {
  /** From 1. */
  page: number;
  limit: number;
  status?: string[];
  tab?: OrdersTabKey[];
  /** The id of the orders list that makes the request: several may be open at once. */
  owner?: string;
  /** A background refresh: no loading state and no error message. */
  isQuiet?: boolean;
}

const listRequest = (body: Omit<OrdersListRequest, 'sorting'>) => ({
  url: '/sales/order/list',
  method: 'POST',
  body: { ...body, sorting: { orderNumber: 'DESC' } } satisfies OrdersListRequest,
});

/** If a later page fails, ends the loading state and keeps the loaded orders. */
const keepPages = (): AppThunk => (dispatch, getState) => {
  const { orderList, orderListTotal, orderListOwner } = getState().orders;
  dispatch(receiveOrdersList(orderList, orderListTotal, orderListOwner));
};

/** Adds a page to those before it. */
const receivePage =
  ({ page, owner }: OrdersArgs, { data, total }: OrdersListReply): AppThunk =>
  (dispatch, getState) => {
    const before = page > 1 ? getState().orders.orderList : [];
    dispatch(receiveOrdersList([...before, ...data], total, owner));
  };

/** Loads the pictures and details of all parts of an order, including replacements. */
const getPartsOf =
  (items: OrderItem[], isQuiet: boolean): AppThunk =>
  (dispatch) => {
    const ids = items.flatMap((item) => [
      item.part_id,
      ...getSalesItems(item).map((sold) => sold.part_id),
    ]);
    const args = { filters: { ids: [...new Set(ids)] }, isQuiet };
    void dispatch(partApi.endpoints.getPartsSimpleList.initiate(args, { track: false }));
  };

const showWarningToast = (message: string) => showTimeoutAlert({ type: 'warning', message });

/**
 * The cache tag of one order's queries. It contains the order's id, because another order may be open by the
 * time of a change.
 */
const ofOrder = (id: number | string) => ({ type: 'OrderInfo', id }) as const;

/**
 * Refetches an order, on its page and in the list. Also invalidates `orderKey`: a failed `getOrderInfo` is
 * tagged with its argument only.
 */
export const refetchOrder =
  (orderId: number, orderKey: number | string = orderId): AppThunk =>
  (dispatch) => {
    dispatch(refreshOrdersList());
    dispatch(marketplaceApi.util.invalidateTags([ofOrder(orderId), ofOrder(orderKey)]));
  };

/**
 * The customer's orders. Most results are also copied into the orders state, from which the screens read
 * them.
 */
export const ordersApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    /**
     * Loads a page into the orders state, which holds a single list. A mutation, as its result must never
     * come from the cache.
     */
    getOrdersList: build.mutation<OrdersListReply, OrdersArgs>({
      query: ({ page, limit, status = [], tab = [] }) => {
        const filters = { ...(status.length > 0 && { status }), ...(tab.length > 0 && { tab }) };
        return listRequest({ page, limit, filters });
      },
      extraOptions: { ...V2, lists: ['data'], onlyReads: true },
      onQueryStarted: (args, request) =>
        followRequest(request, {
          name: 'getOrdersList',
          attempt: requestOrdersList(),
          success: (reply) => receivePage(args, reply),
          error: ({ data }) => (args.page > 1 ? keepPages() : receiveErrorOrdersList(data)),
          isQuiet: args.isQuiet,
          private: true,
          replacesOlder: true,
        }),
    }),

    /** All orders. The result goes to the caller, not into the orders state. */
    getAllOrders: build.mutation<OrdersListReply, void>({
      query: () => listRequest({ limit: -1, filters: {} }),
      extraOptions: { ...V2, lists: ['data'], onlyReads: true },
      onQueryStarted: (_none, request) =>
        followRequest(request, { name: 'getAllOrders', private: true }),
    }),

    getActiveOrderItems: build.mutation<
      { result?: ActiveOrderItem[] },
      { limit: number; page: number }
    >({
      query: (body) => ({ url: '/sales/active-order-items', method: 'POST', body }),
      extraOptions: { needs: [], onlyReads: true },
      onQueryStarted: (_page, request) =>
        followRequest(request, { name: 'getActiveOrderItems', private: true }),
    }),

    getOrderTotals: build.query<OrderTotals, { isQuiet: boolean } | void>({
      query: () => '/sales/order/totals',
      extraOptions: { ...V2, needs: [] },
      providesTags: ['OrderTotals'],
      onQueryStarted: (options, request) =>
        followRequest(request, {
          name: 'getOrderTotals',
          attempt: requestOrderTotals(),
          success: receiveOrderTotals,
          error: ({ data }) => receiveErrorOrderTotals(data),
          isQuiet: options?.isQuiet,
          private: true,
          sendDebugEvent: true,
        }),
    }),

    /** The argument is the order's id, or its number with ":" for each "/". */
    getOrderInfo: build.query<OrderDetails, OrderArg<number | string>>({
      query: (order) => `/sales/order/${toSegment(idOf(order))}/info`,
      extraOptions: { needs: ['id'] },
      providesTags: (order, _error, arg) => [ofOrder(order?.id ?? idOf(arg))],
      onQueryStarted: (arg, request) =>
        followRequest(request, {
          name: 'getOrderInfo',
          attempt: requestOrderInfo(),
          success: receiveOrderInfo,
          error: ({ data }) => receiveErrorOrderInfo({ ...data, orderNumber: idOf(arg) }),
          isQuiet: isQuiet(arg),
          replacesOlder: true,
        }),
    }),

    getOrderItems: build.query<OrderItem[], OrderArg>({
      query: (order) => `/sales/order/${idOf(order)}/items`,
      extraOptions: { ...V2, needs: 'list' },
      providesTags: (_items, _error, order) => ['OrderItems', ofOrder(idOf(order))],
      onQueryStarted: (order, request) =>
        followRequest(request, {
          name: 'getOrderItems',
          attempt: requestOrderItems(),
          success: (items) => (dispatch) => {
            dispatch(getPartsOf(items, isQuiet(order)));
            dispatch(receiveOrderItems(items));
          },
          error: ({ data }) => receiveErrorOrderItems(data),
          isQuiet: isQuiet(order),
          private: true,
          replacesOlder: true,
        }),
    }),

    /** Sets the customer's reference text for an ordered item. An empty text removes it. */
    updateReferenceOrder: build.mutation<unknown, { id: number; value: string }>({
      query: (body) => ({ url: '/sales/order-item/reference', method: 'PATCH', body }),
      onQueryStarted: (_reference, request) =>
        followRequest(request, {
          name: 'updateReferenceOrder',
          error: ({ data }) => showErrorBody(data),
          reload: () => marketplaceApi.util.invalidateTags(['OrderItems', 'Returns']),
          private: true,
        }),
    }),

    getCancelReasons: build.query<{ result: CancelReason[] }, void>({
      query: () => '/sales/cancel-reason/list',
      extraOptions: { lists: ['result'] },
      onQueryStarted: (_none, request) =>
        followRequest(request, {
          name: 'getCancelReasons',
          attempt: requestCancelReasons(),
          success: ({ result }) => receiveCancelReasons(result),
          error: ({ data }) => receiveErrorCancelReasons(data),
          private: true,
        }),
    }),

    cancelOrder: build.mutation<
      unknown,
      { order_id: number; cancel_reason: { reason?: string; note: string } }
    >({
      query: (body) => ({ url: '/sales/order/cancel', method: 'POST', body }),
      onQueryStarted: ({ order_id }, request) =>
        followRequest(request, {
          name: 'cancelOrder',
          success: () => showWarningToast('Order was cancelled'),
          error: ({ data }) => showErrorBody(data),
          reload: () => refetchOrder(order_id),
          private: true,
        }),
    }),

    cancelOrderItem: build.mutation<
      unknown,
      { orderId: number; body: { order_item_id: number; cancel_reason?: string } }
    >({
      query: ({ body }) => ({ url: '/sales/order-item/cancel', method: 'POST', body }),
      onQueryStarted: ({ orderId }, request) =>
        followRequest(request, {
          name: 'cancelOrderItem',
          success: () => showWarningToast('Cancel requested'),
          error: ({ data }) => showErrorBody(data),
          reload: () => refetchOrder(orderId),
          private: true,
        }),
    }),

    /** The payment that changed last comes first. */
    getOrderPayments: build.query<OrderPayment[], OrderArg>({
      query: (order) => `/sales/order/${idOf(order)}/payments`,
      extraOptions: { lists: ['result'] },
      transformResponse: ({ result }: { result: OrderPayment[] }) =>
        result.toSorted((a, b) => b.updatedat - a.updatedat),
      providesTags: (_payments, _error, order) => [ofOrder(idOf(order))],
      onQueryStarted: (order, request) =>
        followRequest(request, {
          name: 'getOrderPayments',
          attempt: requestOrderPayments(),
          success: receiveOrderPayments,
          error: ({ data }) => receiveErrorOrderPayments(data),
          isQuiet: isQuiet(order),
          private: true,
          replacesOlder: true,
        }),
    }),

    /** The newest first. */
    getOrderShipments: build.query<Shipment[], OrderArg>({
      query: (order) => `/sales/order/${idOf(order)}/shipments`,
      extraOptions: { ...V2, needs: 'list' },
      transformResponse: (shipments: Shipment[]) =>
        shipments.toSorted((a, b) => b.createdAt - a.createdAt),
      providesTags: (_shipments, _error, order) => ['OrderItems', ofOrder(idOf(order))],
      onQueryStarted: (order, request) =>
        followRequest(request, {
          name: 'getOrderShipments',
          attempt: requestOrderShipments(),
          success: receiveOrderShipments,
          error: ({ data }) => receiveErrorOrderShipments(data),
          isQuiet: isQuiet(order),
          private: true,
          replacesOlder: true,
        }),
    }),
  }),
});

/** Encodes an order number as one segment of the URL: it may come from a link, and so contain anything. */
const toSegment = (order: number | string) => encodeURIComponent(order).replaceAll('%3A', ':');

export const {
  useGetOrdersListMutation,
  useGetAllOrdersMutation,
  useGetActiveOrderItemsMutation,
  useLazyGetOrderTotalsQuery,
  useLazyGetOrderInfoQuery,
  useLazyGetOrderItemsQuery,
  useUpdateReferenceOrderMutation,
  useGetCancelReasonsQuery,
  useCancelOrderMutation,
  useCancelOrderItemMutation,
  useLazyGetOrderPaymentsQuery,
  useLazyGetOrderShipmentsQuery,
} = ordersApi;
