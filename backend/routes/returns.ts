/*
 * Maps the customer API's routes for returns to the functions in `customers/returns`. Each route
 * runs `signedIn` first and hands `c.var.customer` on, so the work is done on behalf of that
 * customer. The handlers themselves only read the request, page or filter the records and shape
 * the reply. Creating a return also needs the world, which is why that route is built by a
 * function.
 */
import { Hono } from 'hono';
import type {
  CreatedSalesReturn,
  ReturnDeliveryOptions,
  ReturnDeliveryOptionsRequest,
  ReturnMediaFile,
  SalesReturnRequest,
} from '../../src/api/records/returns';
import { findOrder } from '../customers/orders';
import {
  cancelReturn,
  createReturn,
  findReturn,
  findReturnable,
  getDeliveryOptions,
  numberOf,
  RETURN_REASONS,
  setPhotos,
  setUnpackVideo,
  toReturnRecords,
} from '../customers/returns';
import { signedIn } from '../customers/signedIn';
import { createPdf } from '../documents/createPdf';
import { HttpError } from '../HttpError';
import type { World } from '../world';

/**
 * The number of returns in one page of the customer's list.
 */
const PAGE_SIZE = 10;

export const returnRoutes = new Hono()
  .get('/sales/return-reason/list', signedIn, (c) => {
    // Without any "type[]" in the query the list is empty, and so is the reply: no type means no
    // reasons, not all of them.
    const types: string[] = c.req.queries('type[]') ?? [];
    return c.json(RETURN_REASONS.filter(({ type }) => types.includes(type)));
  })
  .get('/sales/sales-item/able-for-return', signedIn, (c) => c.json(findReturnable(c.var.customer)))
  .post('/sales/delivery/return-delivery-options', signedIn, async (c) => {
    const request = await c.req.json<ReturnDeliveryOptionsRequest>();
    return c.json<ReturnDeliveryOptions>(getDeliveryOptions(c.var.customer, request));
  })
  .get('/sales/customer-returns/:customerId', signedIn, (c) => {
    // The path's id is text and the customer's is not, so both are compared as strings.
    if (c.req.param('customerId') !== String(c.var.customer.id)) {
      throw new HttpError(403, 'Forbidden', 'These returns belong to another account');
    }
    // Pages count from 1. Page 2 takes the records from index 10 up to, but without, 20; a page
    // past the end is an empty list.
    const page = Number(c.req.query('page') ?? 1);
    const records = toReturnRecords(c.var.customer);
    return c.json(records.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE));
  })
  .get('/sales/order/:id/returns', signedIn, (c) => {
    // Filters by the found order's own id, because the strict comparison below would not match the
    // path's text against a number.
    const { id } = findOrder(c.var.customer, c.req.param('id'));
    return c.json(toReturnRecords(c.var.customer).filter(({ orderId }) => orderId === id));
  })
  .get('/sales/sales-return/:id/self-ship-label', signedIn, (c) => {
    const sent = findReturn(c.var.customer, c.req.param('id'));
    const label = createPdf([`RETURN ${numberOf(sent)}`, '', 'Put this page into the parcel.']);
    return c.body(label, 200, { 'Content-Type': 'application/pdf' });
  })
  .delete('/sales/sales-return/:id/remove', signedIn, (c) => {
    cancelReturn(c.var.customer, c.req.param('id'));
    return c.json({});
  })
  .patch('/sales/return-item/photos', signedIn, async (c) => {
    setPhotos(c.var.customer, await c.req.json<{ id: number; photos: ReturnMediaFile[] }>());
    return c.json({});
  })
  .patch('/logistic/shipment/:id/unpack-video', signedIn, async (c) => {
    const { unpackVideo } = await c.req.json<{ unpackVideo: string }>();
    setUnpackVideo(c.var.customer, c.req.param('id'), unpackVideo);
    return c.json({});
  });

/** The route for new returns, in version 3 of the customer API. */
export const returnRoutesV3 = (world: World) =>
  new Hono().post('/sales/sales-return', signedIn, async (c) => {
    // The reply carries only the id and the number, not the whole return.
    const created = createReturn(world, c.var.customer, await c.req.json<SalesReturnRequest>());
    return c.json<CreatedSalesReturn>({ id: created.id, number: numberOf(created) });
  });
