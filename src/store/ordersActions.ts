/*
 * Builds the plain action objects that carry order, return and document data to the store. A load
 * usually has three creators: the sender dispatches the request first, then either the result or
 * the failure. The creators check nothing and keep nothing; ordersReducer decides what an action
 * does to the state. Its OrdersAction type is derived from the exports here, so a changed payload
 * also changes what the reducer can read.
 */
import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { CreatedOrder } from '@/api/records/checkout';
import type { DocumentsGridEntry, DocumentTemplate, OrderDocuments } from '@/api/records/documents';
import type {
  CancelReason,
  OrderDetails,
  OrderInfoFailure,
  OrderItem,
  OrderListEntry,
  OrderTotals,
  Shipment,
} from '@/api/records/orders';
import type { OrderPayment } from '@/api/records/payments';
import type { ReturnReason, SalesReturn } from '@/api/records/returns';
import {
  GET_DOCUMENT_TEMPLATES_LIST_ERROR,
  GET_DOCUMENT_TEMPLATES_LIST_SUCCESS,
  RECEIVE_CANCEL_REASONS,
  RECEIVE_CANCEL_RETURN,
  RECEIVE_DOCUMENTS_EXPORT,
  RECEIVE_DOCUMENTS_GRID,
  RECEIVE_DOCUMENTS_GRID_TOTAL,
  RECEIVE_DOWNLOAD_DOCUMENT,
  RECEIVE_ERROR_CANCEL_REASONS,
  RECEIVE_ERROR_CANCEL_RETURN,
  RECEIVE_ERROR_DOCUMENTS_EXPORT,
  RECEIVE_ERROR_DOCUMENTS_GRID,
  RECEIVE_ERROR_DOCUMENTS_GRID_TOTAL,
  RECEIVE_ERROR_DOWNLOAD_DOCUMENT,
  RECEIVE_ERROR_ORDER_DOCUMENTS,
  RECEIVE_ERROR_ORDER_INFO,
  RECEIVE_ERROR_ORDER_ITEMS,
  RECEIVE_ERROR_ORDER_PAYMENTS,
  RECEIVE_ERROR_ORDER_RETURNS,
  RECEIVE_ERROR_ORDER_SHIPMENTS,
  RECEIVE_ERROR_ORDER_TOTALS,
  RECEIVE_ERROR_ORDERS_LIST,
  RECEIVE_ERROR_RETURN_REASON,
  RECEIVE_ORDER_DOCUMENTS,
  RECEIVE_ORDER_INFO,
  RECEIVE_ORDER_ITEMS,
  RECEIVE_ORDER_PAYMENTS,
  RECEIVE_ORDER_RETURNS,
  RECEIVE_ORDER_SHIPMENTS,
  RECEIVE_ORDER_TOTALS,
  RECEIVE_ORDERS_LIST,
  RECEIVE_RETURN_REASON,
  REFRESH_ORDERS_LIST,
  REQUEST_CANCEL_REASONS,
  REQUEST_CANCEL_RETURN,
  REQUEST_DOCUMENTS_EXPORT,
  REQUEST_DOCUMENTS_GRID,
  REQUEST_DOCUMENTS_GRID_TOTAL,
  REQUEST_DOWNLOAD_DOCUMENT,
  REQUEST_ORDER_DOCUMENTS,
  REQUEST_ORDER_INFO,
  REQUEST_ORDER_ITEMS,
  REQUEST_ORDER_PAYMENTS,
  REQUEST_ORDER_RETURNS,
  REQUEST_ORDER_SHIPMENTS,
  REQUEST_ORDER_TOTALS,
  REQUEST_ORDERS_LIST,
  RESET_ERROR_ORDER_INFO,
  RESET_ORDER_INFO_STATE,
  SET_CREATED_ORDER,
  SET_ORDERS_PROCESSING_PAYMENTS,
} from './actionTypes';

/**
 * Keeps the orders loaded so far, so it serves a first page and a further page alike. It also
 * takes away the mark set by refreshOrdersList.
 */
export const requestOrdersList = () => ({ type: REQUEST_ORDERS_LIST });
/** `owner` is the id of the order list that has sent the request: several lists share this state. */
export const receiveOrdersList = (orders: OrderListEntry[], total: number, owner?: string) => ({
  type: RECEIVE_ORDERS_LIST,
  orders,
  total,
  owner,
});
/**
 * `error` may be left out when there is no body to show; the state then holds null. The list is
 * emptied either way.
 */
export const receiveErrorOrdersList = (error?: ApiErrorBody) => ({
  type: RECEIVE_ERROR_ORDERS_LIST,
  error,
});
/** The orders page loads the list again when it is next shown. */
export const refreshOrdersList = () => ({ type: REFRESH_ORDERS_LIST });

export const requestOrderTotals = () => ({ type: REQUEST_ORDER_TOTALS });
export const receiveOrderTotals = (totals: OrderTotals) => ({
  type: RECEIVE_ORDER_TOTALS,
  totals,
});
export const receiveErrorOrderTotals = (error?: ApiErrorBody) => ({
  type: RECEIVE_ERROR_ORDER_TOTALS,
  error,
});

export const requestOrderInfo = () => ({ type: REQUEST_ORDER_INFO });
/**
 * Null is accepted: the load then ends with no order and no error, which differs from a failure.
 */
export const receiveOrderInfo = (order: OrderDetails | null) => ({
  type: RECEIVE_ORDER_INFO,
  order,
});
/**
 * Takes a failure type of its own instead of ApiErrorBody. A later request or result clears the
 * failure, as do the two resets below.
 */
export const receiveErrorOrderInfo = (error: OrderInfoFailure) => ({
  type: RECEIVE_ERROR_ORDER_INFO,
  error,
});
/**
 * Clears the failure alone; the order and its loading flag stay as they are.
 */
export const resetOrderInfoError = () => ({ type: RESET_ERROR_ORDER_INFO });
/** Forgets everything about the open order. */
export const resetOrderInfoState = () => ({ type: RESET_ORDER_INFO_STATE });

export const requestOrderItems = () => ({ type: REQUEST_ORDER_ITEMS });
export const receiveOrderItems = (items: OrderItem[]) => ({ type: RECEIVE_ORDER_ITEMS, items });
export const receiveErrorOrderItems = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_ORDER_ITEMS,
  error,
});

export const requestCancelReasons = () => ({ type: REQUEST_CANCEL_REASONS });
export const receiveCancelReasons = (items: CancelReason[]) => ({
  type: RECEIVE_CANCEL_REASONS,
  items,
});
export const receiveErrorCancelReasons = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_CANCEL_REASONS,
  error,
});

export const requestOrderPayments = () => ({ type: REQUEST_ORDER_PAYMENTS });
export const receiveOrderPayments = (items: OrderPayment[]) => ({
  type: RECEIVE_ORDER_PAYMENTS,
  items,
});
export const receiveErrorOrderPayments = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_ORDER_PAYMENTS,
  error,
});

export const requestOrderShipments = () => ({ type: REQUEST_ORDER_SHIPMENTS });
export const receiveOrderShipments = (data: Shipment[]) => ({
  type: RECEIVE_ORDER_SHIPMENTS,
  data,
});
export const receiveErrorOrderShipments = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_ORDER_SHIPMENTS,
  error,
});

/**
 * Sets the returns to null, so that a load under way can be told from a loaded list that is empty.
 */
export const requestOrderReturns = () => ({ type: REQUEST_ORDER_RETURNS });
export const receiveOrderReturns = (data: SalesReturn[]) => ({
  type: RECEIVE_ORDER_RETURNS,
  data,
});
export const receiveErrorOrderReturns = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_ORDER_RETURNS,
  error,
});

/**
 * Ends a load that starts with a plain `{ type: REQUEST_RETURN_REASON }` object.
 */
export const receiveReturnReason = (list: ReturnReason[]) => ({
  type: RECEIVE_RETURN_REASON,
  list,
});
export const receiveErrorReturnReason = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_RETURN_REASON,
  error,
});

/**
 * ordersReducer has no case for the three actions that cancel a return, so its state object stays
 * the same one through all of them.
 */
export const requestCancelReturn = () => ({ type: REQUEST_CANCEL_RETURN });
export const receiveCancelReturn = () => ({ type: RECEIVE_CANCEL_RETURN });
export const receiveErrorCancelReturn = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_CANCEL_RETURN,
  error,
});

export const requestOrderDocuments = () => ({ type: REQUEST_ORDER_DOCUMENTS });
export const receiveOrderDocuments = (data: OrderDocuments) => ({
  type: RECEIVE_ORDER_DOCUMENTS,
  data,
});
export const receiveErrorOrderDocuments = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_ORDER_DOCUMENTS,
  error,
});

export const getDocumentTemplatesListSuccess = (data: DocumentTemplate[]) => ({
  type: GET_DOCUMENT_TEMPLATES_LIST_SUCCESS,
  data,
});
/**
 * Leaves the templates loaded earlier in place, unlike the failures of the order loads above.
 */
export const getDocumentTemplatesListError = (error: ApiErrorBody) => ({
  type: GET_DOCUMENT_TEMPLATES_LIST_ERROR,
  error,
});

/**
 * The id doubles as the busy mark: sending 88 puts 88 in `downloadDocumentFetching` until one of
 * the two actions below ends the download. There is room for one id, so a second request replaces
 * the first.
 */
export const requestDownloadDocument = (id: number) => ({ type: REQUEST_DOWNLOAD_DOCUMENT, id });
export const receiveDownloadDocument = () => ({ type: RECEIVE_DOWNLOAD_DOCUMENT });
/**
 * Carries no error, since the state has no field for one; the effect is the same as that of a
 * success.
 */
export const receiveErrorDownloadDocument = () => ({ type: RECEIVE_ERROR_DOWNLOAD_DOCUMENT });

export const requestDocumentsGridTotal = () => ({ type: REQUEST_DOCUMENTS_GRID_TOTAL });
export const receiveDocumentsGridTotal = (total: number) => ({
  type: RECEIVE_DOCUMENTS_GRID_TOTAL,
  total,
});
export const receiveErrorDocumentsGridTotal = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_DOCUMENTS_GRID_TOTAL,
  error,
});

/** With `reload` the loaded rows are cleared at once. Leave it out to load a further page. */
export const requestDocumentsGrid = (reload = false) => ({ type: REQUEST_DOCUMENTS_GRID, reload });
/**
 * `list` replaces the stored rows, so a sender that loads a further page must pass the earlier
 * rows together with the new ones.
 */
export const receiveDocumentsGrid = (list: DocumentsGridEntry[]) => ({
  type: RECEIVE_DOCUMENTS_GRID,
  list,
});
export const receiveErrorDocumentsGrid = (error: ApiErrorBody) => ({
  type: RECEIVE_ERROR_DOCUMENTS_GRID,
  error,
});

/**
 * The state follows whether an export is running and how it failed; the exported data itself isn't
 * part of these actions.
 */
export const requestDocumentsExport = () => ({ type: REQUEST_DOCUMENTS_EXPORT });
export const receiveDocumentsExport = () => ({ type: RECEIVE_DOCUMENTS_EXPORT });
export const receiveErrorDocumentsExport = (error?: ApiErrorBody) => ({
  type: RECEIVE_ERROR_DOCUMENTS_EXPORT,
  error,
});

export const setCreatedOrder = (order: CreatedOrder | null) => ({ type: SET_CREATED_ORDER, order });

/**
 * Replaces the whole map. If it holds an entry for order 1 and the new map has one for order 2
 * alone, order 1 is forgotten, so a sender must copy the old entries first.
 */
export const setOrdersProcessingPayments = (processingPayments: Record<string, number>) => ({
  type: SET_ORDERS_PROCESSING_PAYMENTS,
  processingPayments,
});
