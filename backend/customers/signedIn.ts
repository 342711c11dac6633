import { createMiddleware } from 'hono/factory';
import { HttpError } from '../HttpError';
import type { World } from '../world';
import type { Customer } from './Customer';

/**
 * Finds the customer by the request's token. Without a token the caller is a guest; an invalid or
 * expired one is refused.
 */
export const signedInOrGuest = ({ customers, idTokens }: World) =>
  createMiddleware<{ Variables: { customer: Customer | undefined } }>(async (c, next) => {
    const token = c.req.header('Authorization')?.replace('Bearer ', '');
    const id = token ? await idTokens.customerIdOf(token) : undefined;
    const customer = id === undefined ? undefined : customers.get(id);
    if (token && !customer) {
      throw new HttpError(401, 'Unauthorized', 'The token is wrong or has expired');
    }
    c.set('customer', customer);
    await next();
  });

/** Lets only customers pass. */
export const signedIn = createMiddleware<{ Variables: { customer: Customer } }>(async (c, next) => {
  if (!c.var.customer) throw new HttpError(401, 'Unauthorized', 'Sign in first');
  await next();
});
