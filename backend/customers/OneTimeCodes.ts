import { randomInt, randomUUID } from 'node:crypto';
import type { Clock } from './Clock';
import { createAuthError } from './createAuthError';

const MINUTE = 60_000;
const SMS_LIFETIME = 10 * MINUTE;
const LINK_LIFETIME = 60 * MINUTE;
const MOST_TRIES = 5;

type Operation = 'EMAIL_SIGNIN' | 'PASSWORD_RESET';

interface SentSms {
  phoneNumber: string;
  code: string;
  expiresAt: number;
  tries: number;
}

interface SentLink {
  operation: Operation;
  email: string;
  expiresAt: number;
}

/** The codes in SMS and in e-mailed links. Each works once, and expires. */
export class OneTimeCodes {
  private readonly sms = new Map<string, SentSms>();
  private readonly links = new Map<string, SentLink>();

  constructor(private readonly clock: Clock) {}

  newSms(phoneNumber: string): { verificationId: string; code: string } {
    const verificationId = randomUUID();
    const code = String(randomInt(1_000_000)).padStart(6, '0');
    const expiresAt = this.clock.now() + SMS_LIFETIME;
    this.sms.set(verificationId, { phoneNumber, code, expiresAt, tries: 0 });
    return { verificationId, code };
  }

  /** Uses up a code, and returns the phone number that it verifies. */
  useSms(verificationId: string, code: string): string {
    const sent = this.sms.get(verificationId);
    if (!sent || sent.expiresAt <= this.clock.now()) throw createAuthError('auth/code-expired');
    if (sent.tries >= MOST_TRIES) throw createAuthError('auth/too-many-requests');
    if (sent.code !== code) {
      sent.tries += 1;
      throw createAuthError('auth/invalid-verification-code');
    }
    this.sms.delete(verificationId);
    return sent.phoneNumber;
  }

  /** Creates the code of a new link, and invalidates the older links for the same operation. */
  newLinkCode(operation: Operation, email: string): string {
    this.links.forEach((sent, code) => {
      if (sent.operation === operation && sent.email === email) this.links.delete(code);
    });
    const code = randomUUID();
    this.links.set(code, { operation, email, expiresAt: this.clock.now() + LINK_LIFETIME });
    return code;
  }

  checkLinkCode(code: string): SentLink {
    const sent = this.links.get(code);
    if (!sent) throw createAuthError('auth/invalid-action-code');
    if (sent.expiresAt <= this.clock.now()) throw createAuthError('auth/expired-action-code');
    return sent;
  }

  /** Uses up a link, and returns the e-mail address that it verifies. */
  useLinkCode(code: string, operation: Operation): string {
    const sent = this.checkLinkCode(code);
    if (sent.operation !== operation) throw createAuthError('auth/invalid-action-code');
    this.links.delete(code);
    return sent.email;
  }
}
