/*
 * Serves the orders of customers and the changes to them. Routes behind signedIn take the customer
 * from `c.var.customer` and act on that customer's orders, while orderControl lets a test reach
 * the orders of all customers. The functions from orderRecords shape most replies, and tabOf sorts
 * orders into tabs for the active items, the list and the totals, so that these agree with each
 * other.
 */
import { Hono } from 'hono';
import type {
  CancelReason,
  OrdersListReply,
  OrdersListRequest,
  OrderTotals,
} from '../../src/api/records/orders';
import { cancelItem, cancelOrder, findLine } from '../customers/cancelOrder';
import { deliverOrder } from '../customers/deliverOrder';
import {
  tabOf,
  toActiveItems,
  toDetails,
  toListEntry,
  toOrderItems,
  toShipments,
} from '../customers/orderRecords';
import { findOrder, isOrder } from '../customers/orders';
import { signedIn } from '../customers/signedIn';
import { HttpError } from '../HttpError';
import type { World } from '../world';

const CANCEL_REASONS: CancelReason[] = [
  { reason: 'price', name: 'I found a better price' },
  { reason: 'delivery', name: 'The delivery takes too long' },
  { reason: 'mistake', name: 'I ordered by mistake' },
  { reason: 'other', name: 'Another reason' },
];

/** Lets a test mark any customer's order as delivered. */
export const orderControl = (world: World) =>
  new Hono().put('/:key/delivery', (c) => {
    const key = c.req.param('key');
    // An order is reached through its customer, so the owner has to be known before `findOrder`
    // can be called.
    const owner = world.customers.find(({ orders }) => orders.some(isOrder(key)));
    if (!owner) throw new HttpError(404, 'NotFound', 'There is no such order');
    deliverOrder(world, findOrder(owner, key));
    return c.body(null, 204);
  });

/** The customer's orders, and the changes that the customer can make to them. */
export const orderRoutes = ({ customers }: World) =>
  new Hono()
    .post('/sales/active-order-items', signedIn, async (c) => {
      const { page, limit } = await c.req.json<{ page: number; limit: number }>();
      const active = c.var.customer.orders.filter((order) => tabOf(order) === 'processing');
      const items = active.toReversed().flatMap(toActiveItems);
      // The items of all active orders form one list before it is cut, so `limit` counts items and
      // not orders. Pages start at 1: page 2 with a limit of 10 takes the indexes 10 to 19.
      return c.json({ result: items.slice((page - 1) * limit, page * limit) });
    })
    .get('/sales/order/:key/info', signedIn, (c) => {
      const key = c.req.param('key');
      const owner = customers.find(({ orders }) => orders.some(isOrder(key)));
      // An order of somebody else is told apart from a key that no customer has, which goes on to
      // `findOrder` below.
      if (owner && owner !== c.var.customer) {
        const detail = 'This order belongs to another account';
        return c.json({ name: 'Forbidden', detail, status: 403, email: owner.email }, 403);
      }
      return c.json(toDetails(findOrder(c.var.customer, key)));
    })
    .get('/sales/order/:id/payments', signedIn, (c) =>
      c.json({ result: findOrder(c.var.customer, c.req.param('id')).payments }),
    )
    .get('/sales/cancel-reason/list', (c) => c.json({ result: CANCEL_REASONS }))
    .post('/sales/order/cancel', signedIn, async (c) => {
      const { order_id } = await c.req.json<{ order_id: number }>();
      // The id arrives as a number, but `findOrder` compares a key in text form, as the routes
      // with a path parameter pass it.
      cancelOrder(findOrder(c.var.customer, String(order_id)));
      return c.json({});
    })
    .post('/sales/order-item/cancel', signedIn, async (c) => {
      const { order_item_id } = await c.req.json<{ order_item_id: number }>();
      cancelItem(c.var.customer, order_item_id);
      return c.json({});
    })
    .patch('/sales/order-item/reference', signedIn, async (c) => {
      const { id, value } = await c.req.json<{ id: number; value: string }>();
      // This lasts only as long as `findLine` returns the stored line and not a copy of it.
      findLine(c.var.customer, id).offer.reference = value;
      return c.json({});
    });

/** The order routes in version 2 of the customer API. */
export const orderRoutesV2 = new Hono()
  .post('/sales/order/list', signedIn, async (c) => {
    const { page = 1, limit, filters } = await c.req.json<OrdersListRequest>();
    // An order must pass both filters, and a filter that is left out accepts every order.
    // `toReversed` makes a copy, so the customer's own list keeps its order.
    const wanted = c.var.customer.orders.toReversed().filter((order) => {
      const isOfTab = filters.tab?.includes(tabOf(order)) ?? true;
      return isOfTab && (filters.status?.includes(order.status) ?? true);
    });
    // A negative limit asks for the whole list. The total below counts the orders before the cut,
    // so that the caller can work out the number of pages.
    const listed = limit < 0 ? wanted : wanted.slice((page - 1) * limit, page * limit);
    return c.json<OrdersListReply>({ data: listed.map(toListEntry), total: wanted.length });
  })
  .get('/sales/order/totals', signedIn, (c) => {
    // Starting each tab at 0 gives the sum below a number to add to, and keeps tabs without orders
    // in the reply.
    const totals: OrderTotals = { processing: 0, delivered: 0, returned: 0, cancelled: 0 };
    for (const order of c.var.customer.orders) totals[tabOf(order)] += 1;
    return c.json(totals);
  })
  .get('/sales/order/:id/items', signedIn, (c) =>
    c.json(toOrderItems(findOrder(c.var.customer, c.req.param('id')))),
  )
  .get('/sales/order/:id/shipments', signedIn, (c) =>
    c.json(toShipments(findOrder(c.var.customer, c.req.param('id')))),
  );
