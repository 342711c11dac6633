import { auth } from '@/platform/auth';
import { getErrorCode } from '@/platform/AuthError';
import { showErrorText, showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { hasProvider } from '../hasProvider';
import { getAuthErrorMessage } from '../signIn/authErrorTexts';
import { toCredential, type SocialLogin } from './SocialLogin';

const changeAccount =
  (change: () => Promise<unknown>, message: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await change();
      dispatch(showTimeoutAlert({ type: 'warning', message }));
    } catch (error) {
      dispatch(showErrorText(getAuthErrorMessage(getErrorCode(error))));
    }
    // Reload the user after a failure, too: the change may have been made, with only the response lost.
    await auth.reload().catch(() => undefined);
  };

/** Removes a way to sign in from the signed-in account. */
export const unlinkSocialMediaProvider = (providerId: string) =>
  changeAccount(() => auth.unlink(providerId), 'Sign in method disconnected');

/** Links Google, Facebook or Apple to the signed-in account, or unlinks a provider that is linked already. */
export const toggleSocialProvider = (login: SocialLogin) =>
  hasProvider(auth.currentUser, login.provider)
    ? unlinkSocialMediaProvider(login.provider)
    : changeAccount(() => auth.linkWithCredential(toCredential(login)), 'Sign in method connected');
