import { Messages } from '@/app/Messages';
import { auth } from '@/platform/auth';

const TEXTS = new Map<string | undefined, string>([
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
  return TEXTS.get(code) ?? Messages.requestError;
}
