import { Messages } from '@/app/Messages';
import { auth } from '@/platform/auth';
import {
  receiveErrorAuth,
  requestRecovery,
  sentEmailPasswordRecovery,
} from '@/store/accountActions';
import type { AppDispatch } from '@/store/store';
import { getAuthErrorMessage } from './getAuthErrorMessage';
import { getErrorCode } from './getErrorCode';
import { sendSignInLink } from './signInLink';

/** Sends an e-mail to a customer who has lost her password. Tells whether it is on its way. */
const recover =
  (send: () => Promise<void>, describe: (error: unknown) => string) =>
  async (dispatch: AppDispatch): Promise<boolean> => {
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

/** With a link that signs in once, after which the app lets her choose a new password. */
export const sendSignInEmailLink = (email: string) =>
  recover(
    () => sendSignInLink(email),
    (error) => getAuthErrorMessage(getErrorCode(error)),
  );

/** With a link to choose a new password. */
export const sendPasswordRecovery = (email: string) =>
  recover(
    () => auth.sendPasswordResetEmail(email),
    (error) => (error instanceof Error && error.message) || Messages.requestError,
  );
