/*
 * Checks how `paresFirebaseErrors` chooses between a text for the context, the `otherwise` text,
 * the code itself and the general request error.
 */
import { Messages } from '@/config/Messages';
import { paresFirebaseErrors, type AuthErrorContext } from './authErrorTexts';

const OTHER_PROVIDER = 'auth/account-exists-with-different-credential';

// A row holds the code, the context and the expected text. 'link-provider' has no text of its own
// for OTHER_PROVIDER, so it gets the same one as no context.
test.each<[string | undefined, AuthErrorContext | undefined, string]>([
  [OTHER_PROVIDER, 'sign-in-with-provider', Messages.differentCredential],
  [OTHER_PROVIDER, 'verify-phone-number', Messages.phoneNumberAlreadyExists],
  [OTHER_PROVIDER, 'link-provider', Messages.emailExistsSignUp],
  [OTHER_PROVIDER, undefined, Messages.emailExistsSignUp],
  ['auth/email-already-in-use', 'link-provider', Messages.credentialsAlreadyLinked],
  ['auth/missing-phone-number', undefined, 'auth/missing-phone-number'],
  ['auth/never-heard-of', undefined, Messages.requestError],
  [undefined, undefined, Messages.requestError],
])('%s in the context %s has the text "%s"', (code, context, text) => {
  expect(paresFirebaseErrors(code, context)).toBe(text);
});
