import { sign, verify } from 'hono/jwt';
import { randomBytes } from 'node:crypto';
import type { IdTokenResult } from '../../src/platform/AuthService';
import type { Customer } from './Customer';

const HOUR_SECONDS = 60 * 60;
const ALGORITHM = 'HS256';

/**
 * Signs and verifies the ID tokens that the app sends with its requests. The key is new at each
 * start.
 */
export class IdTokens {
  private readonly key = randomBytes(32).toString('hex');
  /** For tokens that are issued from now on. */
  lifetimeSeconds = HOUR_SECONDS;

  async issue(
    customer: Customer,
    signInProvider: string,
    signedInAt: number,
  ): Promise<IdTokenResult> {
    const issuedAt = Math.floor(Date.now() / 1000);
    const expiresAt = issuedAt + this.lifetimeSeconds;
    const claims = {
      sub: customer.uid,
      user_id: customer.uid,
      email: customer.email ?? undefined,
      cid: customer.id,
      asCid: customer.actsFor,
      auth_time: Math.floor(signedInAt / 1000),
      iat: issuedAt,
      exp: expiresAt,
      firebase: { sign_in_provider: signInProvider },
    };
    return {
      token: await sign(claims, this.key, ALGORITHM),
      expirationTime: new Date(expiresAt * 1000).toISOString(),
      signInProvider,
      claims,
    };
  }

  /** The id of the customer for whom the token is valid; undefined if it is forged or expired. */
  async customerIdOf(token: string): Promise<number | undefined> {
    const claims = await verify(token, this.key, ALGORITHM).catch(() => undefined);
    return claims && Number(claims.asCid ?? claims.cid);
  }
}
