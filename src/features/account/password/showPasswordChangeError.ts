import { Messages } from '@/config/Messages';
import { getErrorCode } from '@/platform/AuthError';
import { showErrorText } from '@/store/alertSlice';
import { RESET_LINK_FAILURES } from '../resetLinkFailures';

const FAILURES = new Map([
  ...RESET_LINK_FAILURES,
  // The link serves once: a second try would call it invalid, with the new password in force.
  ['auth/network-request-failed', Messages.answerLost],
]);

export const showPasswordChangeError = (error: unknown) =>
  showErrorText(FAILURES.get(getErrorCode(error)) ?? Messages.requestError);
