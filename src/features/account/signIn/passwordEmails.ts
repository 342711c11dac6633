import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { getErrorCode } from '@/platform/AuthError';
import {
  receiveErrorAuth,
  requestRecovery,
  sentEmailPasswordRecovery,
} from '@/store/accountActions';
import type { AppThunk } from '@/store/AppThunk';
import { sendSignInLink } from '../signInLink';
import { getAuthErrorMessage } from './authErrorTexts';

/** Sends an e-mail to a customer who has forgotten the password. Returns whether it was sent. */
const recover =
  (send: () => Promise<void>, describe: (error: unknown) => string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    dispatch(requestRecovery());
    try {
      await send();
      dispatch(sentEmailPasswordRecovery());
      return true;
    } catch (error) {
      dispatch(receiveErrorAuth(describe(error)));
      return false;
    }
  };

/** E-mails a link that signs in once. The app then opens the form for a new password. */
export const sendSignInEmailLink = (email: string) =>
  recover(
    () => sendSignInLink(email),
    (error) => getAuthErrorMessage(getErrorCode(error)),
  );

/** E-mails a link that only opens the form for a new password. */
export const sendPasswordRecovery = (email: string) =>
  recover(
    () => auth.sendPasswordResetEmail(email),
    (error) => (error instanceof Error && error.message) || Messages.requestError,
  );
