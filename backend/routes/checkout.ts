/*
 * Takes a signed-in customer's offers through review, order and payment. The handlers translate
 * between JSON and the functions in customers, which do the work on the shared world. A review
 * proposes packages with delivery options, and place-order expects a request built from them. The
 * payment routes look the order up for the current customer before they do anything with it.
 */
import { Hono } from 'hono';
import type {
  PlaceOrderReply,
  PlaceOrderRequest,
  ReviewPackage,
} from '../../src/api/records/checkout';
import { payOrder, processPayment, type PaymentReport } from '../customers/orderPayments';
import { findOrder, findOwnAddress, placeOrder } from '../customers/orders';
import { proposePackages } from '../customers/packages';
import { paymentProvidersFor } from '../customers/paymentProviders';
import { signedIn } from '../customers/signedIn';
import type { World } from '../world';

interface ReviewRequest {
  offers: Record<string, number>;
  shipping: number | string;
}

/** From a priced cart to a paid order. */
export const checkoutRoutes = (world: World) =>
  new Hono()
    .post('/checkout/review', signedIn, async (c) => {
      const { offers, shipping } = await c.req.json<ReviewRequest>();
      // JSON object keys are strings, so the ids are converted back: an entry "12": 2 becomes id
      // 12 with qty 2.
      const wanted = Object.entries(offers).map(([id, qty]) => ({ id: Number(id), qty }));
      // The address is looked up for the signed-in customer, not taken from the request as a
      // finished address.
      const address = findOwnAddress(c.var.customer, shipping);
      // The time comes from the world's clock, not from the system directly, so whoever sets that
      // clock controls the time used here.
      const packages = proposePackages(world.catalogue, wanted, address, world.clock.now()).map(
        ({ id, lines, deliveryOptions }): ReviewPackage => ({
          id,
          // As strings, since the ids are object keys in the request.
          offers: lines.map((line) => String(line.id)),
          deliveryOptions,
        }),
      );
      return c.json({ packages });
    })
    .post('/checkout/place-order', signedIn, async (c) => {
      const request = await c.req.json<PlaceOrderRequest>();
      const { id, number } = placeOrder(world, c.var.customer, request);
      return c.json<PlaceOrderReply>({ id, number });
    })
    .get('/sales/payment/providers/:orderId', signedIn, (c) => {
      // The result is dropped on purpose: the call matters because it throws for an order that
      // this customer doesn't have, before any provider is listed.
      findOrder(c.var.customer, c.req.param('orderId'));
      return c.json({ items: paymentProvidersFor(c.var.customer) });
    })
    .post('/sales/order/pay/:orderId/:providerId', signedIn, (c) => {
      const { orderId, providerId } = c.req.param();
      const order = findOrder(c.var.customer, orderId);
      return c.json(payOrder(world, c.var.customer, order, providerId));
    })
    .post('/sales/payment/process', signedIn, async (c) => {
      // The order's id arrives in the query and the payment report in the body. A missing id
      // becomes an empty text, as findOrder expects a string.
      const order = findOrder(c.var.customer, c.req.query('order_id') ?? '');
      return c.json(processPayment(order, await c.req.json<PaymentReport>()));
    });
