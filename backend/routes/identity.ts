/*
 * Exposes the operations of an Identity object as POST routes, and gives a test a second set of
 * routes to steer the world behind them. operationsOf maps a route name to a function that picks
 * its fields from the JSON body, and identityRoutes registers one route for each entry. Both sets
 * take their objects from the World that they are given.
 */
import { Hono } from 'hono';
import type { BrowserCredential } from '../../src/platform/auth.web';
import type { Identity } from '../customers/Identity';
import type { World } from '../world';

/**
 * A request carries just the fields that its operation destructures; the others are undefined in
 * spite of their types.
 */
interface Body {
  refreshToken: string;
  credential: BrowserCredential;
  email: string;
  password: string;
  newPassword: string;
  phoneNumber: string;
  providerId: string;
  code: string;
  url: string;
}

/** `site` is the address of the local web site. */
type Operation = (body: Body, site: string) => unknown;

/**
 * The keys become the paths of the routes, so renaming one changes the URL that a caller must use.
 */
const operationsOf = (identity: Identity): Record<string, Operation> => ({
  'sign-up': ({ email, password }) => identity.signUp(email, password),
  'sign-in': ({ credential }) => identity.signIn(credential),
  refresh: ({ refreshToken }) => identity.refresh(refreshToken),
  link: ({ refreshToken, credential }) => identity.link(refreshToken, credential),
  reauthenticate: ({ refreshToken, credential }) =>
    identity.reauthenticate(refreshToken, credential),
  'update-phone-number': ({ refreshToken, credential }) =>
    identity.updatePhoneNumber(refreshToken, credential),
  unlink: ({ refreshToken, providerId }) => identity.unlink(refreshToken, providerId),
  'update-password': ({ refreshToken, newPassword }) =>
    identity.updatePassword(refreshToken, newPassword),
  'delete-user': ({ refreshToken }) => identity.deleteUser(refreshToken),
  'send-phone-code': ({ phoneNumber }) => identity.sendPhoneCode(phoneNumber),
  'send-sign-in-link': ({ email, url }, site) => identity.sendSignInLink(site, email, url),
  'send-password-reset': ({ email }, site) => identity.sendPasswordReset(site, email),
  'check-action-code': ({ code }) => identity.checkActionCode(code),
  'confirm-password-reset': ({ code, newPassword }) =>
    identity.confirmPasswordReset(code, newPassword),
});

/** Firebase Authentication for the browser. */
export function identityRoutes({ identity }: World): Hono {
  const routes = new Hono();
  for (const [name, operation] of Object.entries(operationsOf(identity))) {
    routes.post(`/${name}`, async (c) => {
      const site = new URL(c.req.url).origin;
      // An operation may return a promise or nothing at all. Null and undefined become an empty
      // object, so that the reply is still valid JSON.
      return c.json((await operation(await c.req.json(), site)) ?? {});
    });
  }
  return routes;
}

/** Lets a test read sent messages, move the clock forward and set the lifetime of ID tokens. */
export const identityControl = ({ outbox, clock, idTokens }: World) =>
  new Hono()
    .get('/messages', (c) => c.json(outbox.messages))
    .post('/clock', async (c) => {
      const { seconds } = await c.req.json<{ seconds: number }>();
      // The request counts in seconds and the clock in milliseconds: 90 moves it by 90000.
      clock.advance(seconds * 1000);
      return c.body(null, 204);
    })
    .put('/id-token-lifetime', async (c) => {
      idTokens.lifetimeSeconds = (await c.req.json<{ seconds: number }>()).seconds;
      return c.body(null, 204);
    });
