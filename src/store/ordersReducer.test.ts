/*
 * Checks ordersReducer by feeding it sequences of actions, starting from `initialState`, and
 * comparing the state that results. One table-driven test covers loads that share a pattern: a
 * value, a loading flag and an error. The tests after it cover what departs from the pattern, such
 * as lists that survive a further request, templates that survive a failure, and what leaving an
 * order clears.
 */
import type { DocumentsGridEntry, DocumentTemplate } from '@/api/records/documents';
import type {
  CancelReason,
  OrderDetails,
  OrderItem,
  OrderListEntry,
  Shipment,
} from '@/api/records/orders';
import type { OrderPayment } from '@/api/records/payments';
import type { ReturnReason, SalesReturn } from '@/api/records/returns';
import { sampleOrder } from '../../test/samples';
import { REQUEST_RETURN_REASON } from './actionTypes';
import * as actions from './ordersActions';
import { initialState, ordersReducer, type OrdersAction, type OrdersState } from './ordersReducer';

/**
 * Folds the actions from left to right, so their order matters; with none sent the result is
 * `initialState` itself. `reduce` also passes an index and the array, which the two-parameter
 * reducer ignores.
 */
const ordersAfter = (...sent: OrdersAction[]): OrdersState =>
  sent.reduce(ordersReducer, initialState);

const error = { detail: 'No such order', status: 404 };
const totals = { processing: 1, delivered: 2, returned: 0, cancelled: 0 };
/**
 * The casts let a fixture hold a single property. That is enough because the reducer stores these
 * values without reading inside them.
 */
const order = { id: 1 } as OrderDetails;
const items = [{ id: 2 } as OrderItem];
const payments = [{ id: 3 } as OrderPayment];
const shipments = [{ id: 4 } as Shipment];
const returns = [{ returnItemId: 5 } as SalesReturn];
const documents = { invoices: [] };
const rows = [{ id: 6 } as DocumentsGridEntry];
const cancelReasons = [{ reason: 'other' } as CancelReason];
const returnReasons = [{ code: 'broken' } as ReturnReason];
const firstPage = [{ id: 7 } as OrderListEntry];

interface Load {
  /**
   * The test finds the other two fields by adding `Loading` and `Error` to this name.
   */
  field: keyof OrdersState;
  /** What the field holds during a load and after a failure. */
  empty: unknown;
  loaded: unknown;
  request: OrdersAction;
  receive: OrdersAction;
  fail: OrdersAction;
}

// `empty` isn't always the initial value: `orderReturns` starts as an empty array but is null
// during a load, and `documentsGrid` starts as null but is emptied to an array. The grid is
// requested with `reload` set, because a plain request keeps the rows it finds.
test.each<Load>([
  {
    field: 'orderTotals',
    empty: null,
    loaded: totals,
    request: actions.requestOrderTotals(),
    receive: actions.receiveOrderTotals(totals),
    fail: actions.receiveErrorOrderTotals(error),
  },
  {
    field: 'orderInfo',
    empty: null,
    loaded: order,
    request: actions.requestOrderInfo(),
    receive: actions.receiveOrderInfo(order),
    fail: actions.receiveErrorOrderInfo(error),
  },
  {
    field: 'orderItems',
    empty: [],
    loaded: items,
    request: actions.requestOrderItems(),
    receive: actions.receiveOrderItems(items),
    fail: actions.receiveErrorOrderItems(error),
  },
  {
    field: 'cancelReasons',
    empty: [],
    loaded: cancelReasons,
    request: actions.requestCancelReasons(),
    receive: actions.receiveCancelReasons(cancelReasons),
    fail: actions.receiveErrorCancelReasons(error),
  },
  {
    field: 'orderPayments',
    empty: [],
    loaded: payments,
    request: actions.requestOrderPayments(),
    receive: actions.receiveOrderPayments(payments),
    fail: actions.receiveErrorOrderPayments(error),
  },
  {
    field: 'orderShipments',
    empty: [],
    loaded: shipments,
    request: actions.requestOrderShipments(),
    receive: actions.receiveOrderShipments(shipments),
    fail: actions.receiveErrorOrderShipments(error),
  },
  {
    field: 'orderReturns',
    empty: null,
    loaded: returns,
    request: actions.requestOrderReturns(),
    receive: actions.receiveOrderReturns(returns),
    fail: actions.receiveErrorOrderReturns(error),
  },
  {
    field: 'orderDocuments',
    empty: null,
    loaded: documents,
    request: actions.requestOrderDocuments(),
    receive: actions.receiveOrderDocuments(documents),
    fail: actions.receiveErrorOrderDocuments(error),
  },
  {
    field: 'returnReasons',
    empty: [],
    loaded: returnReasons,
    request: { type: REQUEST_RETURN_REASON },
    receive: actions.receiveReturnReason(returnReasons),
    fail: actions.receiveErrorReturnReason(error),
  },
  {
    field: 'documentsTotal',
    empty: 0,
    loaded: 12,
    request: actions.requestDocumentsGridTotal(),
    receive: actions.receiveDocumentsGridTotal(12),
    fail: actions.receiveErrorDocumentsGridTotal(error),
  },
  {
    field: 'documentsGrid',
    empty: [],
    loaded: rows,
    request: actions.requestDocumentsGrid(true),
    receive: actions.receiveDocumentsGrid(rows),
    fail: actions.receiveErrorDocumentsGrid(error),
  },
])('a load of $field changes its own fields alone', (load) => {
  const { field, empty, loaded, request, receive, fail } = load;
  // Builds the whole expected state, not just three fields, so a load that touches a field of
  // another load fails the test. For `orderItems` the computed keys are `orderItems`,
  // `orderItemsLoading` and `orderItemsError`.
  const withFields = (value: unknown, isLoading: boolean, failure: unknown) => ({
    ...initialState,
    [field]: value,
    [`${field}Loading`]: isLoading,
    [`${field}Error`]: failure,
  });
  expect(ordersAfter(receive)).toEqual(withFields(loaded, false, null));
  // A failure must drop what was loaded before, so that old data isn't shown next to the error.
  expect(ordersAfter(receive, fail)).toEqual(withFields(empty, false, error));
  expect(ordersAfter(receive, fail, request)).toEqual(withFields(empty, true, null));
  // A result clears an earlier error by itself, with no request in between.
  expect(ordersAfter(fail, receive)).toEqual(withFields(loaded, false, null));
});

test('the orders stay while a further page loads and go when it fails', () => {
  const listed = [actions.refreshOrdersList(), actions.receiveOrdersList(firstPage, 31)];
  // The result leaves the refresh mark alone; the request sent next takes it away.
  expect(ordersAfter(...listed).orderListNeedRefresh).toBe(true);

  const loading = [...listed, actions.requestOrdersList()];
  expect(ordersAfter(...loading)).toMatchObject({
    orderList: firstPage,
    orderListTotal: 31,
    orderListLoading: true,
    orderListNeedRefresh: false,
  });
  // Sent without an error, the failure stores null, so the state equals the initial one.
  // `orderListOwner` is then present but undefined, which `toEqual` treats like an absent key.
  expect(ordersAfter(...loading, actions.receiveErrorOrdersList())).toEqual(initialState);
});

test('the documents stay while a further page loads', () => {
  const loading = [actions.receiveDocumentsGrid(rows), actions.requestDocumentsGrid()];
  expect(ordersAfter(...loading).documentsGrid).toEqual(rows);
});

test('a failed load keeps the document templates', () => {
  const templates = [{ type: 'customer_invoice' } as DocumentTemplate];
  const failed = ordersAfter(
    actions.getDocumentTemplatesListSuccess(templates),
    actions.getDocumentTemplatesListError(error),
  );
  expect(failed).toMatchObject({
    documentTemplates: templates,
    documentTemplatesError: error,
  });
});

test('leaving an order clears only the data of that order', () => {
  // None of these fields belongs to the open order, so they must come through the reset.
  const kept = [
    actions.receiveOrdersList(firstPage, 31),
    actions.receiveCancelReasons(cancelReasons),
    actions.receiveDocumentsGrid(rows),
    actions.setCreatedOrder(sampleOrder([])),
    actions.setOrdersProcessingPayments({ 1: 1_800_000_000_000 }),
  ];
  // Mixes loaded, failed and still loading data, so that the reset has values, errors and flags to
  // clear.
  const opened = [
    actions.receiveOrderInfo(order),
    actions.receiveOrderItems(items),
    actions.receiveErrorOrderPayments(error),
    actions.requestOrderShipments(),
    actions.receiveOrderDocuments(documents),
    actions.requestOrderReturns(),
  ];
  expect(ordersAfter(...kept, ...opened, actions.resetOrderInfoState())).toEqual(
    ordersAfter(...kept),
  );
});

test('the id of the requested document is kept until its download ends', () => {
  const preparing = ordersAfter(actions.requestDownloadDocument(88));
  expect(preparing.downloadDocumentFetching).toBe(88);
  // A failed download leaves no trace: the id goes back to false and no error is kept.
  expect(ordersReducer(preparing, actions.receiveErrorDownloadDocument())).toEqual(initialState);
});

test('an action that changes nothing returns the same state object', () => {
  // `toBe` compares identity, so a copy with equal fields would fail here where `toEqual` would
  // accept it.
  expect(ordersReducer(initialState, actions.receiveCancelReturn())).toBe(initialState);
});
