/*
 * Connects the address requests of a signed-in customer with the functions that apply the rules.
 * In each route signedIn runs before the handler, which relies on it for c.var.customer. Changes
 * answer only with a success flag, so a client has to ask for the list again to see their effect.
 */
import { Hono } from 'hono';
import {
  addAddress,
  changeAddress,
  checkAddress,
  deleteAddress,
  toAddress,
  type AddressInput,
  type AddressCheckArgs,
} from '../customers/addresses';
import { signedIn } from '../customers/signedIn';
import type { World } from '../world';

export const addressRoutes = (world: World) =>
  new Hono()
    .post('/customer/address/check', signedIn, async (c) => {
      const args = await c.req.json<AddressCheckArgs>();
      return c.json(checkAddress(world.customers, c.var.customer, args));
    })
    .get('/customer/address/list/:type', signedIn, (c) => {
      const { customer } = c.var;
      // The type in the path is only compared, so an unknown one gives an empty list and not an
      // error.
      const items = customer.addresses.filter(({ type }) => type === c.req.param('type'));
      return c.json({ items: items.map((address) => toAddress(customer, address)) });
    })
    .post('/customer/profile/address', signedIn, async (c) => {
      addAddress(world.customers, c.var.customer, await c.req.json<AddressInput>());
      return c.json({ success: true });
    })
    .put('/customer/profile/address/:id', signedIn, async (c) => {
      const input = await c.req.json<AddressInput>();
      changeAddress(world.customers, c.var.customer, c.req.param('id'), input);
      return c.json({ success: true });
    })
    .delete('/customer/profile/address/:id', signedIn, (c) => {
      deleteAddress(c.var.customer, c.req.param('id'));
      return c.json({ success: true });
    });
