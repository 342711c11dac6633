/*
 * Holds the orders slice of the store and computes its next state from an action. Data is mostly
 * kept as a value, a loading flag and an error: a request raises the flag and clears the error,
 * and a result or a failure lowers the flag again. The fields of the open order are grouped in
 * OpenOrderState, so that leaving an order resets them together while lists and reference data
 * stay. Results replace the stored value as a whole, so the pages of a list must be joined before
 * they are sent. Nothing here loads data; that is left to the senders of the actions.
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
import type { clearUserInfo } from './accountActions';
import type { ActionOf } from './ActionOf';
import {
  GET_DOCUMENT_TEMPLATES_LIST_ATTEMPT,
  GET_DOCUMENT_TEMPLATES_LIST_ERROR,
  GET_DOCUMENT_TEMPLATES_LIST_SUCCESS,
  LOG_OUT,
  RECEIVE_CANCEL_REASONS,
  RECEIVE_DOCUMENTS_EXPORT,
  RECEIVE_DOCUMENTS_GRID,
  RECEIVE_DOCUMENTS_GRID_TOTAL,
  RECEIVE_DOWNLOAD_DOCUMENT,
  RECEIVE_ERROR_CANCEL_REASONS,
  RECEIVE_ERROR_DOCUMENTS_EXPORT,
  RECEIVE_ERROR_DOCUMENTS_GRID,
  RECEIVE_ERROR_DOCUMENTS_GRID_TOTAL,
  RECEIVE_ERROR_DOWNLOAD_DOCUMENT,
  RECEIVE_ERROR_ORDERS_ITEMS_LIST,
  RECEIVE_ERROR_ORDERS_LIST,
  RECEIVE_ERROR_ORDER_DOCUMENTS,
  RECEIVE_ERROR_ORDER_INFO,
  RECEIVE_ERROR_ORDER_ITEMS,
  RECEIVE_ERROR_ORDER_PAYMENTS,
  RECEIVE_ERROR_ORDER_RETURNS,
  RECEIVE_ERROR_ORDER_SHIPMENTS,
  RECEIVE_ERROR_ORDER_TOTALS,
  RECEIVE_ERROR_RETURN_REASON,
  RECEIVE_ERROR_SINGLE_ORDER_TOTALS,
  RECEIVE_ORDERS_ITEMS_LIST,
  RECEIVE_ORDERS_LIST,
  RECEIVE_ORDER_DOCUMENTS,
  RECEIVE_ORDER_INFO,
  RECEIVE_ORDER_ITEMS,
  RECEIVE_ORDER_PAYMENTS,
  RECEIVE_ORDER_RETURNS,
  RECEIVE_ORDER_SHIPMENTS,
  RECEIVE_ORDER_TOTALS,
  RECEIVE_RETURN_REASON,
  RECEIVE_SINGLE_ORDER_TOTALS,
  REFRESH_ORDERS_LIST,
  REQUEST_CANCEL_REASONS,
  REQUEST_DOCUMENTS_EXPORT,
  REQUEST_DOCUMENTS_GRID,
  REQUEST_DOCUMENTS_GRID_TOTAL,
  REQUEST_DOWNLOAD_DOCUMENT,
  REQUEST_ORDERS_ITEMS_LIST,
  REQUEST_ORDERS_LIST,
  REQUEST_ORDER_DOCUMENTS,
  REQUEST_ORDER_INFO,
  REQUEST_ORDER_ITEMS,
  REQUEST_ORDER_PAYMENTS,
  REQUEST_ORDER_RETURNS,
  REQUEST_ORDER_SHIPMENTS,
  REQUEST_ORDER_TOTALS,
  REQUEST_RETURN_REASON,
  REQUEST_SINGLE_ORDER_TOTALS,
  RESET_ERROR_ORDER_INFO,
  RESET_ORDER_INFO_STATE,
  SET_CREATED_ORDER,
  SET_ORDERS_PROCESSING_PAYMENTS,
} from './actionTypes';
import type * as ordersActions from './ordersActions';

/**
 * The numbers of entries that belong to the open order; one result carries all five.
 */
interface OrderCounts {
  items: number;
  payments: number;
  shipments: number;
  returns: number;
  documents: number;
}

/** What is known about the order that is open. */
interface OpenOrderState {
  /**
   * Falls back to zeros rather than null, so it can be read during a load. Zeros alone therefore
   * don't prove that the order has no entries.
   */
  singleOrdersTotals: OrderCounts;
  singleOrdersTotalsLoading: boolean;
  singleOrdersTotalsError: ApiErrorBody | null;
  orderInfo: OrderDetails | null;
  orderInfoLoading: boolean;
  /**
   * Can be cleared on its own with RESET_ERROR_ORDER_INFO, which the other errors have no
   * counterpart for.
   */
  orderInfoError: OrderInfoFailure | null;
  orderItems: OrderItem[];
  orderItemsLoading: boolean;
  orderItemsError: ApiErrorBody | null;
  orderPayments: OrderPayment[];
  orderPaymentsLoading: boolean;
  orderPaymentsError: ApiErrorBody | null;
  orderShipments: Shipment[];
  orderShipmentsLoading: boolean;
  orderShipmentsError: ApiErrorBody | null;
  orderDocuments: OrderDocuments | null;
  orderDocumentsLoading: boolean;
  orderDocumentsError: ApiErrorBody | null;
  /** Null while the returns load, and after a failed load. */
  orderReturns: SalesReturn[] | null;
  orderReturnsLoading: boolean;
  orderReturnsError: ApiErrorBody | null;
}

/**
 * Fields declared here outlive the open order. A field that must go when the user leaves an order
 * belongs in OpenOrderState instead.
 */
export interface OrdersState extends OpenOrderState {
  /** The list is to be loaded again when it is next shown. */
  orderListNeedRefresh: boolean;
  /** The pages loaded so far, in order. */
  orderList: OrderListEntry[];
  orderListLoading: boolean;
  orderListError: ApiErrorBody | null;
  /**
   * Counts the full list and not just the loaded pages, so it may exceed the length of
   * `orderList`.
   */
  orderListTotal: number;
  /** The id of the order list that has loaded `orderList`: several lists may be open at once. */
  orderListOwner?: string;
  orderTotals: OrderTotals | null;
  orderTotalsLoading: boolean;
  orderTotalsError: ApiErrorBody | null;
  /**
   * Kept apart from `orderItems`, which belongs to the open order; leaving that order doesn't
   * touch this list.
   */
  ordersItemsList: OrderItem[];
  ordersItemsTotal: number;
  /** These two belong to `ordersItemsList`. */
  isFetching: boolean;
  ordersError: ApiErrorBody | null;
  cancelReasons: CancelReason[];
  cancelReasonsLoading: boolean;
  cancelReasonsError: ApiErrorBody | null;
  returnReasons: ReturnReason[];
  returnReasonsLoading: boolean;
  returnReasonsError: ApiErrorBody | null;
  documentTemplates: DocumentTemplate[];
  documentTemplatesLoading: boolean;
  documentTemplatesError: ApiErrorBody | null;
  /** The order just placed. */
  createdOrder: CreatedOrder | null;
  /** The id of the document that is being downloaded. */
  downloadDocumentFetching: number | false;
  /** When each order was last paid, in milliseconds since 1970. */
  processingPayments: Record<string, number>;
  /** The pages loaded so far, in order. */
  documentsGrid: DocumentsGridEntry[] | null;
  documentsGridLoading: boolean;
  documentsGridError: ApiErrorBody | null;
  /**
   * Loaded by a request of its own, so the count can arrive before the rows, or fail while the
   * rows load.
   */
  documentsTotal: number;
  documentsTotalLoading: boolean;
  documentsTotalError: ApiErrorBody | null;
  documentsExportLoading: boolean;
  documentsExportError: ApiErrorBody | null;
}

/**
 * Lists what the reducer accepts. The creators of ordersActions come in through ActionOf; the
 * object types written out below describe actions that have no creator in that module. `type`
 * tells the members apart, so that a case can read the payload of its own action.
 */
export type OrdersAction =
  | ActionOf<typeof ordersActions>
  | ReturnType<typeof clearUserInfo>
  | { type: typeof REQUEST_ORDERS_ITEMS_LIST; reload?: boolean }
  | {
      type: typeof RECEIVE_ORDERS_ITEMS_LIST;
      ordersItemsList: OrderItem[];
      total: number;
    }
  | { type: typeof RECEIVE_ERROR_ORDERS_ITEMS_LIST; error: ApiErrorBody }
  | { type: typeof REQUEST_SINGLE_ORDER_TOTALS }
  | { type: typeof RECEIVE_SINGLE_ORDER_TOTALS; total: OrderCounts }
  | { type: typeof RECEIVE_ERROR_SINGLE_ORDER_TOTALS; error: ApiErrorBody }
  | { type: typeof REQUEST_RETURN_REASON }
  | { type: typeof GET_DOCUMENT_TEMPLATES_LIST_ATTEMPT };

/**
 * One object shared by the initial state, the request and the failure. It must not be changed in
 * place, as the change would show up in all of them.
 */
const noCounts: OrderCounts = { items: 0, payments: 0, shipments: 0, returns: 0, documents: 0 };

/**
 * Used both for the initial state and for RESET_ORDER_INFO_STATE. The type annotation demands a
 * value here for a required field added to OpenOrderState, and with that the field is also reset
 * on leaving an order. `orderReturns` is an empty array, because null is kept for a load that is
 * running or has failed.
 */
const noOpenOrder: OpenOrderState = {
  singleOrdersTotals: noCounts,
  singleOrdersTotalsLoading: false,
  singleOrdersTotalsError: null,
  orderInfo: null,
  orderInfoLoading: false,
  orderInfoError: null,
  orderItems: [],
  orderItemsLoading: false,
  orderItemsError: null,
  orderPayments: [],
  orderPaymentsLoading: false,
  orderPaymentsError: null,
  orderShipments: [],
  orderShipmentsLoading: false,
  orderShipmentsError: null,
  orderDocuments: null,
  orderDocumentsLoading: false,
  orderDocumentsError: null,
  orderReturns: [],
  orderReturnsLoading: false,
  orderReturnsError: null,
};

/**
 * Also the base that signing out goes back to. `documentsGrid` stays null until a reload, a result
 * or a failure puts an array there, and `orderListOwner` is absent until a list has loaded.
 */
export const initialState: OrdersState = {
  ...noOpenOrder,
  orderListNeedRefresh: false,
  orderList: [],
  orderListLoading: false,
  orderListError: null,
  orderListTotal: 0,
  orderTotals: null,
  orderTotalsLoading: false,
  orderTotalsError: null,
  ordersItemsList: [],
  ordersItemsTotal: 0,
  isFetching: false,
  ordersError: null,
  cancelReasons: [],
  cancelReasonsLoading: false,
  cancelReasonsError: null,
  returnReasons: [],
  returnReasonsLoading: false,
  returnReasonsError: null,
  documentTemplates: [],
  documentTemplatesLoading: false,
  documentTemplatesError: null,
  createdOrder: null,
  downloadDocumentFetching: false,
  processingPayments: {},
  documentsGrid: null,
  documentsGridLoading: false,
  documentsGridError: null,
  documentsTotal: 0,
  documentsTotalLoading: false,
  documentsTotalError: null,
  documentsExportLoading: false,
  documentsExportError: null,
};

/**
 * Names the fields that say something is under way. `satisfies` rejects a name that isn't in
 * OrdersState but doesn't notice one left out, so a new loading flag has to be added by hand.
 * Check the values for truthiness and not for `true`: `downloadDocumentFetching` holds a document
 * id, such as 88, while busy.
 */
export const busyFields = [
  'singleOrdersTotalsLoading',
  'orderInfoLoading',
  'orderItemsLoading',
  'orderPaymentsLoading',
  'orderShipmentsLoading',
  'orderDocumentsLoading',
  'orderReturnsLoading',
  'orderListLoading',
  'orderTotalsLoading',
  'isFetching',
  'cancelReasonsLoading',
  'returnReasonsLoading',
  'documentTemplatesLoading',
  'downloadDocumentFetching',
  'documentsGridLoading',
  'documentsTotalLoading',
  'documentsExportLoading',
] satisfies (keyof OrdersState)[];

/**
 * `state` defaults to `initialState` for the first call, when the store has no state yet. A
 * handled action gets a new object and the old one is left untouched, so comparing references is
 * enough to notice a change.
 */
export function ordersReducer(state = initialState, action: OrdersAction): OrdersState {
  switch (action.type) {
    // Raises the mark and nothing else: the old list stays readable until it is loaded again.
    case REFRESH_ORDERS_LIST:
      return { ...state, orderListNeedRefresh: true };
    // Orders, total and owner stay, so the pages on display don't vanish while a further one
    // loads. The mark is taken away here and not on the result, so a refresh asked for during the
    // load still counts afterwards.
    case REQUEST_ORDERS_LIST:
      return {
        ...state,
        orderListNeedRefresh: false,
        orderListLoading: true,
        orderListError: null,
      };
    // Stores the orders as given, without appending. With 20 orders held and 20 more fetched, the
    // sender must pass all 40, or the first page is lost. An action without `owner` overwrites the
    // earlier owner with undefined.
    case RECEIVE_ORDERS_LIST:
      return {
        ...state,
        orderList: action.orders,
        orderListTotal: action.total,
        orderListOwner: action.owner,
        orderListLoading: false,
        orderListError: null,
      };
    // Drops the pages loaded before as well, and the owner with them, since no list is left to
    // own. The error is optional in this action; `?? null` keeps undefined out of a field that is
    // typed as a body or null.
    case RECEIVE_ERROR_ORDERS_LIST:
      return {
        ...state,
        orderList: [],
        orderListTotal: 0,
        orderListOwner: undefined,
        orderListLoading: false,
        orderListError: action.error ?? null,
      };

    // The old totals go at once, unlike the orders of the list, so old numbers aren't shown during
    // the load.
    case REQUEST_ORDER_TOTALS:
      return { ...state, orderTotals: null, orderTotalsLoading: true, orderTotalsError: null };
    case RECEIVE_ORDER_TOTALS: {
      const { totals } = action;
      return { ...state, orderTotals: totals, orderTotalsLoading: false, orderTotalsError: null };
    }
    case RECEIVE_ERROR_ORDER_TOTALS: {
      const error = action.error ?? null;
      return { ...state, orderTotals: null, orderTotalsLoading: false, orderTotalsError: error };
    }

    // With `reload` the rows go at once; without it they stay while the load runs.
    // `ordersItemsTotal` keeps its old value in both cases until the load ends.
    case REQUEST_ORDERS_ITEMS_LIST: {
      const ordersItemsList = action.reload ? [] : state.ordersItemsList;
      return { ...state, ordersItemsList, isFetching: true, ordersError: null };
    }
    case RECEIVE_ORDERS_ITEMS_LIST:
      return {
        ...state,
        ordersItemsList: action.ordersItemsList,
        ordersItemsTotal: action.total,
        isFetching: false,
        ordersError: null,
      };
    case RECEIVE_ERROR_ORDERS_ITEMS_LIST:
      return {
        ...state,
        ordersItemsList: [],
        ordersItemsTotal: 0,
        isFetching: false,
        ordersError: action.error,
      };

    // Clears the order first, so that the details of the one opened before aren't shown for the
    // next.
    case REQUEST_ORDER_INFO:
      return { ...state, orderInfo: null, orderInfoLoading: true, orderInfoError: null };
    // `order` may be null, which ends the load with neither an order nor an error.
    case RECEIVE_ORDER_INFO:
      return { ...state, orderInfo: action.order, orderInfoLoading: false, orderInfoError: null };
    case RECEIVE_ERROR_ORDER_INFO:
      return { ...state, orderInfo: null, orderInfoLoading: false, orderInfoError: action.error };
    // Touches neither `orderInfo` nor the flag; a failure has already set them to null and false.
    case RESET_ERROR_ORDER_INFO:
      return { ...state, orderInfoError: null };
    // The order of the spreads matters: `noOpenOrder` comes second and wins for the fields it
    // names, while the others keep their values. The other way round, nothing would be reset.
    case RESET_ORDER_INFO_STATE:
      return { ...state, ...noOpenOrder };

    case REQUEST_SINGLE_ORDER_TOTALS:
      return {
        ...state,
        singleOrdersTotals: noCounts,
        singleOrdersTotalsLoading: true,
        singleOrdersTotalsError: null,
      };
    // `total` is the object with the five counts here, not a number as in the list actions.
    case RECEIVE_SINGLE_ORDER_TOTALS:
      return {
        ...state,
        singleOrdersTotals: action.total,
        singleOrdersTotalsLoading: false,
        singleOrdersTotalsError: null,
      };
    case RECEIVE_ERROR_SINGLE_ORDER_TOTALS:
      return {
        ...state,
        singleOrdersTotals: noCounts,
        singleOrdersTotalsLoading: false,
        singleOrdersTotalsError: action.error,
      };

    // Items, payments and shipments fall back to an empty array and not to null, so a reader can
    // loop over them even during a load or after a failure.
    case REQUEST_ORDER_ITEMS:
      return { ...state, orderItems: [], orderItemsLoading: true, orderItemsError: null };
    case RECEIVE_ORDER_ITEMS:
      return {
        ...state,
        orderItems: action.items,
        orderItemsLoading: false,
        orderItemsError: null,
      };
    case RECEIVE_ERROR_ORDER_ITEMS:
      return { ...state, orderItems: [], orderItemsLoading: false, orderItemsError: action.error };

    // The reasons lie outside OpenOrderState, so they outlast the order, but a new request still
    // empties them.
    case REQUEST_CANCEL_REASONS:
      return { ...state, cancelReasons: [], cancelReasonsLoading: true, cancelReasonsError: null };
    case RECEIVE_CANCEL_REASONS:
      return {
        ...state,
        cancelReasons: action.items,
        cancelReasonsLoading: false,
        cancelReasonsError: null,
      };
    case RECEIVE_ERROR_CANCEL_REASONS:
      return {
        ...state,
        cancelReasons: [],
        cancelReasonsLoading: false,
        cancelReasonsError: action.error,
      };

    case REQUEST_ORDER_PAYMENTS:
      return { ...state, orderPayments: [], orderPaymentsLoading: true, orderPaymentsError: null };
    case RECEIVE_ORDER_PAYMENTS:
      return {
        ...state,
        orderPayments: action.items,
        orderPaymentsLoading: false,
        orderPaymentsError: null,
      };
    case RECEIVE_ERROR_ORDER_PAYMENTS:
      return {
        ...state,
        orderPayments: [],
        orderPaymentsLoading: false,
        orderPaymentsError: action.error,
      };

    case REQUEST_ORDER_SHIPMENTS:
      return {
        ...state,
        orderShipments: [],
        orderShipmentsLoading: true,
        orderShipmentsError: null,
      };
    case RECEIVE_ORDER_SHIPMENTS:
      return {
        ...state,
        orderShipments: action.data,
        orderShipmentsLoading: false,
        orderShipmentsError: null,
      };
    case RECEIVE_ERROR_ORDER_SHIPMENTS:
      return {
        ...state,
        orderShipments: [],
        orderShipmentsLoading: false,
        orderShipmentsError: action.error,
      };

    // Null marks documents that aren't loaded, as opposed to a loaded object whose lists are
    // empty, such as `{ invoices: [] }`.
    case REQUEST_ORDER_DOCUMENTS:
      return {
        ...state,
        orderDocuments: null,
        orderDocumentsLoading: true,
        orderDocumentsError: null,
      };
    case RECEIVE_ORDER_DOCUMENTS:
      return {
        ...state,
        orderDocuments: action.data,
        orderDocumentsLoading: false,
        orderDocumentsError: null,
      };
    case RECEIVE_ERROR_ORDER_DOCUMENTS:
      return {
        ...state,
        orderDocuments: null,
        orderDocumentsLoading: false,
        orderDocumentsError: action.error,
      };

    // An empty array here would claim that the order has no returns before the answer is in, hence
    // null.
    case REQUEST_ORDER_RETURNS:
      return { ...state, orderReturns: null, orderReturnsLoading: true, orderReturnsError: null };
    case RECEIVE_ORDER_RETURNS:
      return {
        ...state,
        orderReturns: action.data,
        orderReturnsLoading: false,
        orderReturnsError: null,
      };
    case RECEIVE_ERROR_ORDER_RETURNS:
      return {
        ...state,
        orderReturns: null,
        orderReturnsLoading: false,
        orderReturnsError: action.error,
      };

    case REQUEST_RETURN_REASON:
      return { ...state, returnReasons: [], returnReasonsLoading: true, returnReasonsError: null };
    case RECEIVE_RETURN_REASON:
      return {
        ...state,
        returnReasons: action.list,
        returnReasonsLoading: false,
        returnReasonsError: null,
      };
    case RECEIVE_ERROR_RETURN_REASON:
      return {
        ...state,
        returnReasons: [],
        returnReasonsLoading: false,
        returnReasonsError: action.error,
      };

    // The templates stay through the attempt and through a failure, so a repeated load that fails
    // leaves the earlier list usable.
    case GET_DOCUMENT_TEMPLATES_LIST_ATTEMPT:
      return { ...state, documentTemplatesLoading: true, documentTemplatesError: null };
    // Doesn't touch the error: it relies on the attempt that starts the load to have cleared it.
    case GET_DOCUMENT_TEMPLATES_LIST_SUCCESS:
      return { ...state, documentTemplates: action.data, documentTemplatesLoading: false };
    case GET_DOCUMENT_TEMPLATES_LIST_ERROR:
      return { ...state, documentTemplatesLoading: false, documentTemplatesError: action.error };

    // Stores the id instead of true, so a reader can tell which document is being fetched.
    case REQUEST_DOWNLOAD_DOCUMENT:
      return { ...state, downloadDocumentFetching: action.id };
    // Both outcomes end the same way, as the slice keeps no error for a download.
    case RECEIVE_DOWNLOAD_DOCUMENT:
    case RECEIVE_ERROR_DOWNLOAD_DOCUMENT:
      return { ...state, downloadDocumentFetching: false };

    // Sets the count to 0 whenever it is requested; there is no variant that keeps it, as there is
    // for the rows.
    case REQUEST_DOCUMENTS_GRID_TOTAL:
      return {
        ...state,
        documentsTotal: 0,
        documentsTotalLoading: true,
        documentsTotalError: null,
      };
    case RECEIVE_DOCUMENTS_GRID_TOTAL:
      return {
        ...state,
        documentsTotal: action.total,
        documentsTotalLoading: false,
        documentsTotalError: null,
      };
    case RECEIVE_ERROR_DOCUMENTS_GRID_TOTAL:
      return {
        ...state,
        documentsTotal: 0,
        documentsTotalLoading: false,
        documentsTotalError: action.error,
      };

    // A plain request keeps the rows so that a further page can load. On a first load without
    // `reload` the value is null and stays null until the load ends; with `reload` it becomes an
    // empty array at once.
    case REQUEST_DOCUMENTS_GRID: {
      const documentsGrid = action.reload ? [] : state.documentsGrid;
      return { ...state, documentsGrid, documentsGridLoading: true, documentsGridError: null };
    }
    case RECEIVE_DOCUMENTS_GRID:
      return {
        ...state,
        documentsGrid: action.list,
        documentsGridLoading: false,
        documentsGridError: null,
      };
    // Drops the pages loaded earlier too, and leaves an empty array instead of the initial null.
    case RECEIVE_ERROR_DOCUMENTS_GRID:
      return {
        ...state,
        documentsGrid: [],
        documentsGridLoading: false,
        documentsGridError: action.error,
      };

    // An export has no value to store, so a flag and an error are enough.
    case REQUEST_DOCUMENTS_EXPORT:
      return { ...state, documentsExportLoading: true, documentsExportError: null };
    case RECEIVE_DOCUMENTS_EXPORT:
      return { ...state, documentsExportLoading: false, documentsExportError: null };
    // When the action carries no error, the field becomes null, the same as after a success.
    case RECEIVE_ERROR_DOCUMENTS_EXPORT:
      return {
        ...state,
        documentsExportLoading: false,
        documentsExportError: action.error ?? null,
      };

    case SET_CREATED_ORDER:
      return { ...state, createdOrder: action.order };
    // Takes the map as a whole: entries that the action doesn't hold are forgotten.
    case SET_ORDERS_PROCESSING_PAYMENTS:
      return { ...state, processingPayments: action.processingPayments };
    // Starts from `initialState` and puts back the exceptions, so a field added later is cleared
    // on signing out unless it is listed here. The loading flags are lowered as well, even if a
    // load is still running.
    case LOG_OUT:
      return {
        ...initialState,
        // The same for everybody.
        documentTemplates: state.documentTemplates,
        // After the next sign-in, a payment that the backend doesn't know yet must still block a second one.
        processingPayments: state.processingPayments,
      };
    // Handing back the same object tells code that compares references that nothing has changed,
    // so a copy must not be made here.
    default:
      return state;
  }
}

/**
 * Reads the slice from the key `orders`, so ordersReducer has to be mounted in the store under
 * that name. The stored object itself is returned, which means the result stays the same reference
 * until the slice changes.
 */
export const selectOrdersState = (state: { orders: OrdersState }) => state.orders;
