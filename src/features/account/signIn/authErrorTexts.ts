import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';

const SIGN_IN_TEXTS = new Map<string | undefined, string>([
  ['auth/wrong-password', Messages.invalidPassword],
  ['auth/user-not-found', Messages.invalidPassword],
  ['auth/account-exists-with-different-credential', Messages.differentCredential],
  ['auth/credential-already-in-use', Messages.credentialsAlreadyLinked],
  ['auth/user-disabled', Messages.userDisabled],
  ['auth/too-many-requests', Messages.tooManyRequests],
  ['auth/invalid-email', Messages.invalidEmail],
  ['auth/user-mismatch', 'Incorrect user'],
]);

/** Why a sign-in, a sign-up or the linking of another way to sign in was refused. */
export function getAuthErrorMessage(code?: string): string {
  if (code === 'auth/email-already-in-use') {
    // Somebody who is signed in was adding the address to an account, not signing up with it.
    return auth.currentUser ? Messages.credentialsAlreadyLinked : Messages.emailExistsSignUp;
  }
  return SIGN_IN_TEXTS.get(code) ?? Messages.requestError;
}

export type AuthErrorContext = 'link-provider' | 'sign-in-with-provider' | 'verify-phone-number';

type TextsByContext = Partial<Record<AuthErrorContext, string>> & { otherwise: string };

const { otp } = Messages.validation;

const TAKEN = {
  'link-provider': Messages.credentialsAlreadyLinked,
  otherwise: Messages.emailExistsSignUp,
};

const TEXTS = new Map<string | undefined, string | TextsByContext>([
  ['auth/wrong-password', Messages.invalidPassword],
  ['auth/email-already-in-use', TAKEN],
  ['auth/weak-password', 'Password is too weak'],
  ['auth/network-request-failed', 'Please check your internet connection'],
  ['auth/too-many-requests', Messages.tooManyRequests],
  ['auth/user-disabled', Messages.userDisabled],
  ['auth/requires-recent-login', 'Please login again and try again!'],
  ['auth/email-already-exists', Messages.emailExistsSignUp],
  ['auth/credential-already-in-use', TAKEN],
  ['provider-email-already-exists', Messages.providerEmailExists],
  ['auth/user-not-found', Messages.recoveryEmailExists],
  [
    'auth/account-exists-with-different-credential',
    {
      'sign-in-with-provider': Messages.differentCredential,
      'verify-phone-number': Messages.phoneNumberAlreadyExists,
      otherwise: Messages.emailExistsSignUp,
    },
  ],
  ['auth/phone-number-already-exists', Messages.phoneNumberAlreadyExists],
  ['auth/invalid-email', Messages.invalidEmail],
  ['auth/cannot-delete-own-user-account', 'You cannot delete your own user account.'],
  ['auth/invalid-verification-code', otp.invalid],
  ['auth/captcha-check-failed', 'Captcha check failed. Please try again'],
  ['auth/invalid-phone-number', Messages.invalidPhoneNumber],
  ['auth/quota-exceeded', Messages.otpQuota],
  ['auth/maximum-second-factor-count-exceeded', Messages.otpQuota],
  ['auth/code-expired', otp.expired],
  // Error codes without a text: the code itself is shown.
  ...[
    'provider-without-email',
    'auth/missing-phone-number',
    'auth/second-factor-already-in-use',
    'auth/unsupported-first-factor',
    'auth/unverified-email',
    'auth/missing-verification-code',
    'auth/missing-verification-id',
  ].map((code): [string, string] => [code, code]),
]);

/**
 * Why a phone number or another way to sign in was refused. `context` is the action that failed: for some
 * codes the text depends on it.
 */
export function paresFirebaseErrors(code?: string, context?: AuthErrorContext): string {
  const text = TEXTS.get(code) ?? Messages.requestError;
  if (typeof text === 'string') return text;
  return (context && text[context]) ?? text.otherwise;
}
