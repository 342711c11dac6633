import { Hono } from 'hono';
import type { OfferChange } from '../catalogue/offers';
import {
  changeReferences,
  priceCart,
  syncCart,
  type CartArgs,
  type CartSync,
} from '../customers/cart';
import type { Customer } from '../customers/Customer';
import { signedIn } from '../customers/signedIn';
import type { World } from '../world';

/** Lets a test do what sellers do: reprice an offer, withdraw it, or run out of stock. */
export const offerControl = ({ catalogue }: World) =>
  new Hono().patch('/:id', async (c) => {
    catalogue.changeOffer(Number(c.req.param('id')), await c.req.json<OfferChange>());
    return c.body(null, 204);
  });

/** Guests have their carts priced, too, but keep them on their own device. */
export const cartRoutes = ({ catalogue }: World) =>
  new Hono<{ Variables: { customer: Customer | undefined } }>()
    .post('/checkout/cart', async (c) =>
      c.json(priceCart(c.var.customer, catalogue, await c.req.json<CartArgs>())),
    )
    .post('/checkout/sync-cart', signedIn, async (c) => {
      syncCart(c.var.customer, catalogue, await c.req.json<CartSync>());
      return c.json({ success: true });
    })
    .patch('/checkout/sync-reference', signedIn, async (c) => {
      changeReferences(c.var.customer, await c.req.json<{ id: number; value: string }[]>());
      return c.json({ success: true });
    });
