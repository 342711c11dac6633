import { randomUUID } from 'node:crypto';
import type { BrowserCredential } from '../../src/platform/auth.web';
import type { AuthProviderInfo } from '../../src/platform/AuthService';
import type { Clock } from './Clock';
import { createAuthError } from './createAuthError';
import type { Customer } from './Customer';
import type { Customers } from './Customers';
import type { OneTimeCodes } from './OneTimeCodes';
import { createProvider, passwordProvider, phoneProvider } from './providers';

const MINUTE = 60_000;
const LOCK = 15 * MINUTE;
const MOST_WRONG_PASSWORDS = 5;

/** A way to sign in that was proved, and the account that has it. */
export interface Proof {
  provider: AuthProviderInfo;
  owner: Customer | undefined;
  /** The profile that Google, Facebook or Apple returned. */
  profile?: Record<string, unknown>;
}

/** Finds out whether a credential is good, and whose it is. */
export class Credentials {
  private readonly customTokens = new Map<string, Customer>();
  private readonly wrongPasswords = new Map<Customer, { count: number; last: number }>();

  constructor(
    private readonly customers: Customers,
    private readonly codes: OneTimeCodes,
    private readonly clock: Clock,
  ) {}

  prove(credential: BrowserCredential): Proof {
    if ('password' in credential) return this.provePassword(credential);
    if ('link' in credential) return this.proveLink(credential);
    if ('code' in credential) {
      const phoneNumber = this.codes.useSms(credential.verificationId, credential.code);
      return {
        provider: phoneProvider(phoneNumber),
        owner: this.customers.withProvider('phone', phoneNumber),
      };
    }
    if (credential.providerId === 'custom') {
      const owner = this.customTokens.get(credential.token);
      if (!owner) throw createAuthError('auth/invalid-custom-token');
      this.customTokens.delete(credential.token);
      return { provider: createProvider('custom', owner.uid), owner };
    }
    return this.provePerson(credential.providerId, credential.token);
  }

  private provePassword({ email, password }: { email: string; password: string }): Proof {
    const owner = this.customers.withEmail(readEmail(email));
    if (!owner) throw createAuthError('auth/user-not-found');
    const wrong = this.wrongPasswords.get(owner);
    const isLocked =
      wrong && wrong.count >= MOST_WRONG_PASSWORDS && this.clock.now() - wrong.last < LOCK;
    if (isLocked) throw createAuthError('auth/too-many-requests');
    if (!owner.password || owner.password !== password) {
      this.wrongPasswords.set(owner, { count: (wrong?.count ?? 0) + 1, last: this.clock.now() });
      throw createAuthError('auth/wrong-password');
    }
    this.wrongPasswords.delete(owner);
    return { provider: passwordProvider(email), owner };
  }

  private proveLink({ email, link }: { email: string; link: string }): Proof {
    const code = URL.canParse(link) ? new URL(link).searchParams.get('oobCode') : null;
    if (!code) throw createAuthError('auth/invalid-action-code');
    if (this.codes.checkLinkCode(code).email !== readEmail(email)) {
      throw createAuthError('auth/invalid-email');
    }
    const proved = this.codes.useLinkCode(code, 'EMAIL_SIGNIN');
    return { provider: passwordProvider(proved), owner: this.customers.withEmail(proved) };
  }

  private provePerson(providerId: string, token: string): Proof {
    const profile = readPerson(token);
    const uid = String(profile.id);
    const email = typeof profile.email === 'string' ? readEmail(profile.email) : null;
    const displayName = typeof profile.name === 'string' ? profile.name : null;
    const provider = createProvider(providerId, uid, { email, displayName });
    return { provider, owner: this.customers.withProvider(providerId, uid), profile };
  }

  /** Creates the token with which a customer signs in after their device's key was verified. */
  newCustomToken(customer: Customer): string {
    const token = randomUUID();
    this.customTokens.set(token, customer);
    return token;
  }

  /** A customer who has chosen a new password may try again. */
  forgetWrongPasswords(customer: Customer): void {
    this.wrongPasswords.delete(customer);
  }
}

export function readEmail(typed: string): string {
  if (!/^[^@\s]+@[^@\s]+\.[^@\s]+$/.test(typed)) throw createAuthError('auth/invalid-email');
  return typed.toLowerCase();
}

function readPerson(token: string): Record<string, unknown> {
  try {
    const person = JSON.parse(token);
    if (person.id) return person;
  } catch {
    // Invalid JSON is refused below, like a person without an id.
  }
  throw createAuthError('auth/invalid-credential');
}
