/*
 * Turns a credential from the browser into the provider it proves and the customer who owns it.
 * `verify` picks the check by the fields that the credential has, and a failed check throws an
 * auth error. An undefined owner isn't a failure: `Identity` then decides whether to register an
 * account or add the provider to an existing one. Codes come from the `OneTimeCodes` that
 * `Identity` fills, while custom tokens and counts of wrong passwords are kept in memory here.
 */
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

/** The result of a successful check. `owner` is undefined if no account has this way to sign in yet. */
export interface VerifiedCredential {
  provider: AuthProviderInfo;
  owner: Customer | undefined;
  /** The profile that Google, Facebook or Apple returned. */
  profile?: Record<string, unknown>;
}

/** Verifies credentials, and finds the accounts that they belong to. */
export class Credentials {
  private readonly customTokens = new Map<string, Customer>();
  /**
   * Keyed by the customer object itself, so a customer must be changed in place, not replaced by a
   * copy, to keep their count.
   */
  private readonly wrongPasswords = new Map<Customer, { count: number; last: number }>();

  constructor(
    private readonly customers: Customers,
    private readonly codes: OneTimeCodes,
    private readonly clock: Clock,
  ) {}

  verify(credential: BrowserCredential): VerifiedCredential {
    if ('password' in credential) return this.verifyPassword(credential);
    if ('link' in credential) return this.verifyLink(credential);
    if ('code' in credential) {
      // Uses up the code before the owner is looked up: if `Identity` then refuses the credential,
      // a new SMS is needed.
      const phoneNumber = this.codes.useSms(credential.verificationId, credential.code);
      return {
        provider: phoneProvider(phoneNumber),
        owner: this.customers.withProvider('phone', phoneNumber),
      };
    }
    if (credential.providerId === 'custom') {
      const owner = this.customTokens.get(credential.token);
      if (!owner) throw createAuthError('auth/invalid-custom-token');
      // Deleted on first use, so signing in this way again takes a new token.
      this.customTokens.delete(credential.token);
      return { provider: createProvider('custom', owner.uid), owner };
    }
    return this.verifyProfile(credential.providerId, credential.token);
  }

  private verifyPassword({
    email,
    password,
  }: {
    email: string;
    password: string;
  }): VerifiedCredential {
    const owner = this.customers.withEmail(readEmail(email));
    if (!owner) throw createAuthError('auth/user-not-found');
    const wrong = this.wrongPasswords.get(owner);
    // The fifth wrong password starts the lock, and then even the right one is refused for 15
    // minutes. Attempts during the lock don't extend it. The count outlives the lock: one more
    // wrong password makes it 6 and locks the account again at once.
    const isLocked =
      wrong && wrong.count >= MOST_WRONG_PASSWORDS && this.clock.now() - wrong.last < LOCK;
    if (isLocked) throw createAuthError('auth/too-many-requests');
    // An account that was registered without a password has null here, and is refused like a wrong
    // password.
    if (!owner.password || owner.password !== password) {
      this.wrongPasswords.set(owner, { count: (wrong?.count ?? 0) + 1, last: this.clock.now() });
      throw createAuthError('auth/wrong-password');
    }
    this.wrongPasswords.delete(owner);
    return { provider: passwordProvider(email), owner };
  }

  private verifyLink({ email, link }: { email: string; link: string }): VerifiedCredential {
    const code = URL.canParse(link) ? new URL(link).searchParams.get('oobCode') : null;
    if (!code) throw createAuthError('auth/invalid-action-code');
    // Compared before the code is used up, so a mistyped address leaves the link working.
    if (this.codes.checkLinkCode(code).email !== readEmail(email)) {
      throw createAuthError('auth/invalid-email');
    }
    const verified = this.codes.useLinkCode(code, 'EMAIL_SIGNIN');
    return { provider: passwordProvider(verified), owner: this.customers.withEmail(verified) };
  }

  private verifyProfile(providerId: string, token: string): VerifiedCredential {
    const profile = readProfile(token);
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

  /** Unlocks an account, because it has a new password. */
  forgetWrongPasswords(customer: Customer): void {
    this.wrongPasswords.delete(customer);
  }
}

/**
 * Emails are stored and compared in lower case, so typed ones must pass through here first. Spaces
 * are refused, not trimmed.
 */
export function readEmail(typed: string): string {
  if (!/^[^@\s]+@[^@\s]+\.[^@\s]+$/.test(typed)) throw createAuthError('auth/invalid-email');
  return typed.toLowerCase();
}

function readProfile(token: string): Record<string, unknown> {
  try {
    const profile = JSON.parse(token);
    // An id of 0 or '' is refused too. JSON `null` parses, but reading its id throws, which ends
    // in the same error.
    if (profile.id) return profile;
  } catch {
    // Invalid JSON is refused below, like a profile without an id.
  }
  throw createAuthError('auth/invalid-credential');
}
