import { Hono } from 'hono';
import type { Payment } from '../customers/PaymentService';
import { HttpError } from '../HttpError';
import type { World } from '../world';

/** The stand-ins for the payment sheets report here that the customer has paid. */
export const paymentRoutes = ({ payments }: World) =>
  new Hono().post('/:orderId', async (c) => {
    const payment = await c.req.json<Payment>();
    if (!payments.pay(c.req.param('orderId'), payment)) {
      throw new HttpError(404, 'NotFound', 'The shop expects no such payment');
    }
    return c.body(null, 204);
  });
