/*
 * Turns a failed password change into a timed error alert, falling back to `Messages.requestError`
 * for codes that `RESET_LINK_FAILURES` lacks.
 */
import { Messages } from '@/app/Messages';
import { getErrorCode } from '@/platform/AuthError';
import { showTimeoutAlert } from '@/store/alertSlice';
import { RESET_LINK_FAILURES } from '../resetLinkFailures';

export const failPasswordChange = (error: unknown) =>
  showTimeoutAlert({
    type: 'error',
    message: RESET_LINK_FAILURES.get(getErrorCode(error)) ?? Messages.requestError,
  });
