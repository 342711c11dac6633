/*
 * Lets customers read and change their own data, and lets anyone ask whether an email address or
 * phone number has an account. Except for that question, the routes require signedIn, which puts
 * the customer into the context. Handlers change that customer object in place, so an update needs
 * no separate step to save it.
 */
import { Hono } from 'hono';
import type { CustomerProfile, ProfileNotification } from '../../src/api/records/customer';
import { toProfile } from '../customers/profile';
import { signedIn } from '../customers/signedIn';
import { HttpError } from '../HttpError';
import type { World } from '../world';

type ProfileChange = Partial<
  Pick<CustomerProfile, 'first_name' | 'last_name' | 'phone' | 'company_name'>
>;

export const customerRoutes = (world: World) =>
  new Hono()
    // Only verified phone numbers count: nobody can sign in with one that is just in a profile.
    .get('/customer/exists/:value', (c) => {
      const value = c.req.param('value');
      // An @ marks an email address; anything else is taken as a phone number. Numbers without a
      // leading plus get the Indian prefix +91, since the lookup uses the international form.
      const owner = value.includes('@')
        ? world.customers.withEmail(value)
        : world.customers.withProvider('phone', value.startsWith('+') ? value : `+91${value}`);
      return c.json({ exists: owner !== undefined });
    })
    .get('/customer/profile', signedIn, (c) => c.json(toProfile(c.var.customer)))
    .put('/customer/profile', signedIn, async (c) => {
      const { customer } = c.var;
      const change = await c.req.json<ProfileChange>();
      // A field that is missing or null keeps its old value, but an empty text replaces it. That
      // is how a customer can clear a field.
      customer.firstName = change.first_name ?? customer.firstName;
      customer.lastName = change.last_name ?? customer.lastName;
      customer.phone = change.phone ?? customer.phone;
      customer.companyName = change.company_name ?? customer.companyName;
      return c.json(toProfile(customer));
    })
    .post('/customer/remove-account', signedIn, (c) => {
      const { customer } = c.var;
      // The flag must be checked before the removal; a refused request leaves the account as it
      // was.
      if (!customer.allowSelfRemove) {
        throw new HttpError(409, 'OrdersInProgress', 'Wait for your orders to complete first');
      }
      world.customers.remove(customer);
      return c.json({ success: true });
    })
    .get('/customer/profile/notification', signedIn, (c) => c.json(c.var.customer.notification))
    .put('/customer/profile/notification', signedIn, async (c) => {
      // Picking the three channels by name keeps other keys of the request out of the stored
      // settings.
      const { email, sms, whatsApp } = await c.req.json<ProfileNotification>();
      c.var.customer.notification = { email, sms, whatsApp };
      return c.json(c.var.customer.notification);
    })
    .get('/crm/wallet/balance', signedIn, (c) => c.json(c.var.customer.wallet));
