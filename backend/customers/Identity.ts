/*
 * Keeps the sign-ins of customers and changes how they can sign in. A sign-in is stored under a
 * random refresh token, and later calls present that token to find the customer. Credentials are
 * checked by `Credentials`, which shares one `OneTimeCodes` with this class, so the codes sent
 * from here can be redeemed there. Methods that change an account first do their checks, then edit
 * the customer in place, and most end in `refresh`, which returns a new ID token and the updated
 * user.
 */
import { randomUUID } from 'node:crypto';
import type { BrowserCredential, Session } from '../../src/platform/auth.web';
import type { ActionCode } from '../../src/platform/AuthService';
import type { Clock } from './Clock';
import { createAuthError } from './createAuthError';
import { Credentials, readEmail, type VerifiedCredential } from './Credentials';
import type { Customer } from './Customer';
import type { Customers } from './Customers';
import type { IdTokens } from './IdTokens';
import { OneTimeCodes } from './OneTimeCodes';
import type { Outbox } from './Outbox';
import { passwordProvider } from './providers';

const MINUTE = 60_000;
const RECENT = 5 * MINUTE;
const SHORTEST_PASSWORD = 6;

interface SignIn {
  customer: Customer;
  providerId: string;
  at: number;
}

/** Replaces Firebase Authentication in the browser: who may sign in, and how. */
export class Identity {
  /**
   * By refresh token. A customer has one entry for each session, and the entries are lost on a
   * restart.
   */
  private readonly signIns = new Map<string, SignIn>();
  private readonly codes: OneTimeCodes;
  readonly credentials: Credentials;

  constructor(
    private readonly customers: Customers,
    private readonly idTokens: IdTokens,
    private readonly outbox: Outbox,
    private readonly clock: Clock,
  ) {
    this.codes = new OneTimeCodes(clock);
    this.credentials = new Credentials(customers, this.codes, clock);
  }

  /**
   * Refusals are thrown at once, not as a rejected promise, because this method isn't async. The
   * same holds for the checks in the other methods that return a promise without being async.
   */
  signUp(typedEmail: string, password: string): Promise<Session> {
    const email = readEmail(typedEmail);
    checkStrength(password);
    if (this.customers.withEmail(email)) throw createAuthError('auth/email-already-in-use');
    const provider = passwordProvider(email);
    const customer = this.register({ email, password, providers: [provider] });
    return this.startSession(customer, provider.providerId, { isNewUser: true, profile: null });
  }

  signIn(credential: BrowserCredential): Promise<Session> {
    const { provider, owner, profile = null } = this.credentials.verify(credential);
    if (owner) {
      owner.lastSignInAt = this.clock.now();
      return this.startSession(owner, provider.providerId, { isNewUser: false, profile });
    }
    // The credential is valid but unknown, while its email already belongs to an account.
    // Registering would give two customers the same email, so the customer has to sign in the old
    // way and then use `link`.
    if (provider.email && this.customers.withEmail(provider.email)) {
      throw createAuthError('auth/account-exists-with-different-credential');
    }
    const customer = this.register({ email: provider.email, providers: [provider] });
    return this.startSession(customer, provider.providerId, { isNewUser: true, profile });
  }

  /**
   * Keeps the refresh token and passes on the original time of sign-in, so refreshing doesn't make
   * an old sign-in recent. The user is read anew, which is why methods that change the customer
   * call this last.
   */
  async refresh(refreshToken: string): Promise<Session> {
    const { customer, providerId, at } = this.signInOf(refreshToken);
    return {
      refreshToken,
      idToken: await this.idTokens.issue(customer, providerId, at),
      user: toUser(customer),
    };
  }

  link(refreshToken: string, credential: BrowserCredential): Promise<Session> {
    const { customer } = this.signInOf(refreshToken);
    // Checked before the credential is verified, so that a refusal here doesn't use up a one-time
    // code.
    if (hasProvider(customer, credential.providerId)) {
      throw createAuthError('auth/provider-already-linked');
    }
    if ('password' in credential) this.addPassword(customer, credential);
    else this.addProvider(customer, this.credentials.verify(credential));
    return this.refresh(refreshToken);
  }

  unlink(refreshToken: string, providerId: string): Promise<Session> {
    const { customer } = this.signInOf(refreshToken);
    if (!hasProvider(customer, providerId)) throw createAuthError('auth/no-such-provider');
    customer.providers = customer.providers.filter((other) => other.providerId !== providerId);
    // Password sign-in looks at the email and the password, not at `providers`, so removing the
    // provider alone would leave it working.
    if (providerId === 'password') customer.password = null;
    return this.refresh(refreshToken);
  }

  reauthenticate(refreshToken: string, credential: BrowserCredential): Promise<Session> {
    const signIn = this.signInOf(refreshToken);
    // A credential that belongs to nobody has an undefined owner, and is refused as a mismatch
    // too.
    if (this.credentials.verify(credential).owner !== signIn.customer)
      throw createAuthError('auth/user-mismatch');
    // `signIn` is the stored object, so this renews the five minutes for this session. The
    // customer's other sessions keep their own times.
    signIn.at = signIn.customer.lastSignInAt = this.clock.now();
    return this.refresh(refreshToken);
  }

  updatePassword(refreshToken: string, newPassword: string): Promise<Session> {
    const customer = this.requireRecentSignIn(refreshToken);
    this.setPassword(customer, newPassword);
    return this.refresh(refreshToken);
  }

  updatePhoneNumber(refreshToken: string, credential: BrowserCredential): Promise<Session> {
    const { customer } = this.signInOf(refreshToken);
    const verified = this.credentials.verify(credential);
    // The number is already this customer's, so there is nothing to replace.
    if (verified.owner === customer) return this.refresh(refreshToken);
    this.addProvider(customer, verified);
    return this.refresh(refreshToken);
  }

  deleteUser(refreshToken: string): void {
    // Sessions aren't deleted here: `signInOf` refuses them once the customer is gone, on other
    // devices as well.
    this.customers.remove(this.requireRecentSignIn(refreshToken));
  }

  sendPhoneCode(phoneNumber: string): { verificationId: string } {
    // A plus sign and 8 to 15 digits, without spaces: '+91' and a ten-digit number make 12 digits.
    if (!/^\+\d{8,15}$/.test(phoneNumber)) throw createAuthError('auth/invalid-phone-number');
    const { verificationId, code } = this.codes.newSms(phoneNumber);
    this.outbox.send({ to: phoneNumber, text: 'Your code for tarvel is', code });
    return { verificationId };
  }

  /** `site` is the address of the web site, whose links the app opens. */
  sendSignInLink(site: string, typedEmail: string, continueUrl: string): void {
    const email = readEmail(typedEmail);
    // No account is needed: `signIn` registers one when a link proves an unknown email. A new code
    // also invalidates the earlier sign-in link to this address.
    const oobCode = this.codes.newLinkCode('EMAIL_SIGNIN', email);
    const link = actionLink(site, { mode: 'signIn', oobCode, continueUrl });
    this.outbox.send({ to: email, text: 'Sign in to tarvel with this link:', link });
  }

  sendPasswordReset(site: string, typedEmail: string): void {
    const email = readEmail(typedEmail);
    if (!this.customers.withEmail(email)) {
      // The app shows this text unchanged.
      throw createAuthError('auth/user-not-found', 'There is no account with this email address.');
    }
    const oobCode = this.codes.newLinkCode('PASSWORD_RESET', email);
    const link = actionLink(site, { mode: 'resetPassword', oobCode });
    this.outbox.send({ to: email, text: 'Choose a new password for tarvel with this link:', link });
  }

  /**
   * Doesn't use up the code, so the app can show what a link is for before the customer confirms.
   */
  checkActionCode(code: string): ActionCode {
    const { operation, email } = this.codes.checkLinkCode(code);
    return { operation, data: { email } };
  }

  confirmPasswordReset(code: string, newPassword: string): void {
    // `setPassword` checks this again, but by then the code is used up. Checking first lets the
    // customer try a longer password with the same link.
    checkStrength(newPassword);
    const customer = this.customers.withEmail(this.codes.useLinkCode(code, 'PASSWORD_RESET'));
    if (!customer) throw createAuthError('auth/user-not-found');
    this.setPassword(customer, newPassword);
  }

  private addPassword(customer: Customer, typed: { email: string; password: string }): void {
    const email = readEmail(typed.email);
    const owner = this.customers.withEmail(email);
    if (owner && owner !== customer) throw createAuthError('auth/email-already-in-use');
    customer.email = email;
    this.setPassword(customer, typed.password);
  }

  private addProvider(customer: Customer, { provider, owner }: VerifiedCredential): void {
    if (owner && owner !== customer) throw createAuthError('auth/credential-already-in-use');
    // A customer has at most one provider of a kind: a new phone number replaces the old one. The
    // new provider goes last, which matters to `toUser`.
    const others = customer.providers.filter((other) => other.providerId !== provider.providerId);
    customer.providers = [...others, provider];
  }

  private setPassword(customer: Customer, password: string): void {
    checkStrength(password);
    customer.password = password;
    this.credentials.forgetWrongPasswords(customer);
    // A first password adds the provider, while a changed one leaves the list alone. The provider
    // is built from the email, so a customer without an email gets none.
    if (customer.email && !hasProvider(customer, 'password')) {
      customer.providers = [...customer.providers, passwordProvider(customer.email)];
    }
  }

  private register(fields: Partial<Customer>): Customer {
    return this.customers.create({ ...fields, createdAt: this.clock.now() });
  }

  private async startSession(
    customer: Customer,
    providerId: string,
    additionalUserInfo: Session['additionalUserInfo'],
  ): Promise<Session> {
    const refreshToken = randomUUID();
    // Must be stored before `refresh`, which looks the token up.
    this.signIns.set(refreshToken, { customer, providerId, at: this.clock.now() });
    return { ...(await this.refresh(refreshToken)), additionalUserInfo };
  }

  private signInOf(refreshToken: string): SignIn {
    const signIn = this.signIns.get(refreshToken);
    if (!signIn || !this.customers.get(signIn.customer.id)) {
      throw createAuthError('auth/user-token-expired');
    }
    return signIn;
  }

  private requireRecentSignIn(refreshToken: string): Customer {
    const { customer, at } = this.signInOf(refreshToken);
    // Exactly 300,000 ms after the sign-in is still recent; one millisecond more is not.
    if (this.clock.now() - at > RECENT) throw createAuthError('auth/requires-recent-login');
    return customer;
  }
}

const hasProvider = ({ providers }: Customer, providerId: string) =>
  providers.some((provider) => provider.providerId === providerId);

function checkStrength(password: string): void {
  if (password.length < SHORTEST_PASSWORD) throw createAuthError('auth/weak-password');
}

/**
 * `URLSearchParams` escapes the values, so a `continueUrl` with its own '?' and '&' stays one
 * parameter. `Credentials` reads `oobCode` back from this query.
 */
const actionLink = (site: string, query: Record<string, string>) =>
  `${site}/u/email-action?${new URLSearchParams(query)}`;

/**
 * The phone number is the verified one of the phone provider, not `customer.phone` from the
 * profile. The display name is the first that a provider has, in the order of the list, or null.
 */
function toUser(customer: Customer): Session['user'] {
  const { uid, email, providers, createdAt, lastSignInAt } = customer;
  const phone = providers.find(({ providerId }) => providerId === 'phone');
  return {
    uid,
    email,
    phoneNumber: phone?.phoneNumber ?? null,
    displayName: providers.find(({ displayName }) => displayName)?.displayName ?? null,
    providerData: providers,
    metadata: {
      creationTime: new Date(createdAt).toISOString(),
      lastSignInTime: new Date(lastSignInAt).toISOString(),
    },
  };
}
