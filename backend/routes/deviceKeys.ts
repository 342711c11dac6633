/*
 * Stores a public key for a signed-in customer and later accepts a signature made with the
 * matching private key in place of other credentials. The login request names no customer: the
 * owner is found by trying the stored keys. A successful login returns a custom token, with which
 * the app completes the sign-in.
 */
import { Hono } from 'hono';
import { createPublicKey, verify, type KeyObject } from 'node:crypto';
import { signedIn } from '../customers/signedIn';
import { HttpError } from '../HttpError';
import type { World } from '../world';

const MINUTE = 60_000;

interface SignedTime {
  /** The milliseconds since 1970, with a suffix of five characters. */
  data: string;
  signature: string;
}

/**
 * Expects a DER key in SPKI form, encoded as base64. Node throws on anything it can't parse, and
 * the catch turns that into a 422 error for the client.
 */
function readKey(publicKey: string): KeyObject {
  try {
    return createPublicKey({
      key: Buffer.from(publicKey, 'base64'),
      format: 'der',
      type: 'spki',
    });
  } catch {
    throw new HttpError(422, 'ValidationError', 'This is no public key');
  }
}

/** Signing in with the key of a device that the customer has registered before. */
export const deviceKeyRoutes = ({ customers, identity, clock }: World) =>
  new Hono()
    .post('/customer/credentials/register', signedIn, async (c) => {
      const { credentials } = await c.req.json<{ credentials: { publicKey: string } }>();
      // There is room for one key per customer, so registering a second device replaces the first.
      c.var.customer.deviceKey = readKey(credentials.publicKey);
      return c.json({ success: true });
    })
    .post('/customer/credentials/login', async (c) => {
      const { credentials } = await c.req.json<{ credentials: SignedTime }>();
      // Cutting off five characters leaves the time: 1000abcde gives 1000. Because of Math.abs, a
      // time too far in the future is refused like one in the past.
      const age = Math.abs(clock.now() - Number(credentials.data.slice(0, -5)));
      const data = Buffer.from(credentials.data);
      const signature = Buffer.from(credentials.signature, 'base64');
      // The null check has to come first, as verify needs a key. The signature covers the whole
      // text, including the suffix.
      const owner = customers.find(
        ({ deviceKey }) => deviceKey !== null && verify('sha256', data, deviceKey, signature),
      );
      // Written as a negation so that NaN, the age of an unreadable time, is refused too; age >=
      // MINUTE would be false for it.
      if (!owner || !(age < MINUTE)) {
        throw new HttpError(401, 'Unauthorized', 'The signature is wrong');
      }
      return c.json({ firebaseCustomToken: identity.credentials.newCustomToken(owner) });
    })
    .post('/customer/credentials/unlink', signedIn, (c) => {
      c.var.customer.deviceKey = null;
      return c.json({ success: true });
    });
