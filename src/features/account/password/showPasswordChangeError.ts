import { Messages } from '@/config/Messages';
import { getErrorCode } from '@/platform/AuthError';
import { showErrorText } from '@/store/alertSlice';
import { RESET_LINK_FAILURES } from '../resetLinkFailures';

const FAILURES = new Map([
  ...RESET_LINK_FAILURES,
  // The password may have been changed, with only the response lost. A retry would be misleading: the link
  // works once, so it would be reported as invalid.
  ['auth/network-request-failed', Messages.responseLost],
]);

export const showPasswordChangeError = (error: unknown) =>
  showErrorText(FAILURES.get(getErrorCode(error)) ?? Messages.requestError);
