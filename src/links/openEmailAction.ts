/*
 * Checks the one-time code of an e-mailed link and picks what follows from the kind of operation
 * it stands for. A password reset returns a target for `handleLink` to show, whereas a sign-in is
 * dispatched here and navigates through its own callback. A code that fails the check leads to the
 * same password page, with a message.
 */
import { Messages } from '@/config/Messages';
import { RESET_LINK_FAILURES } from '@/features/account/resetLinkFailures';
import { signInEmailLink } from '@/features/account/signInEmailLink';
import { getLinkEmail } from '@/features/account/signInLink';
import { auth } from '@/platform/auth';
import { getErrorCode } from '@/platform/AuthError';
import type { LinkHandler, Target } from './LinkRow';
import { navigateTo } from './navigateTo';

const SIGN_IN_FAILURES = new Map([
  ['auth/expired-action-code', 'The sign in link is expired. Please resend it or contact support'],
  [
    'auth/invalid-action-code',
    'The sign in link is invalid. Please tap the link in the last email if you requested it more than once. Also you can resend the link or contact support',
  ],
]);

/** A link from an e-mail, which signs in or lets the customer choose a new password. */
export const openEmailAction: LinkHandler = async (link, { dispatch }) => {
  const { oobCode, mode } = link.query;
  const passwordPage: Target = { route: 'ChangePassword' };
  if (!oobCode) return undefined;

  try {
    const { operation } = await auth.checkActionCode(oobCode);
    if (operation === 'PASSWORD_RESET') return { ...passwordPage, params: { oobCode } };
    if (operation !== 'EMAIL_SIGNIN') return undefined;
  } catch (error) {
    // The failed check gave no operation, so `mode` from the link picks the wording. Codes that
    // the map lacks get the general message.
    const failures = mode === 'resetPassword' ? RESET_LINK_FAILURES : SIGN_IN_FAILURES;
    const errorMessage = failures.get(getErrorCode(error)) ?? Messages.requestError;
    const email = getLinkEmail(link.url.href) || undefined;
    return { ...passwordPage, params: { oobCode, errorMessage, email } };
  }
  // Returning the page as a target would make `handleLink` open it at once, without waiting for
  // this callback.
  dispatch(signInEmailLink(link.url.href, () => dispatch(navigateTo(passwordPage, link))));
  return undefined;
};
