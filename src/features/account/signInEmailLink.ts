import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { auth } from '@/platform/auth';
import { clearErrors, requestAuth } from '@/store/accountActions';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';
import { FirebaseAuthProvider } from './accountConstants';
import { confirmLinkEmail } from './confirmLinkEmail';
import { endIncompleteSignIn } from './endIncompleteSignIn';
import { forgetCustomer } from './forgetCustomer';
import { getAuthErrorMessage } from './getAuthErrorMessage';
import { getErrorCode } from './getErrorCode';
import { loadAccount } from './loadAccount';
import { getOwnToken, receiveOwnToken } from './ownToken';
import { reportLogin } from './reportLogin';
import { forgetRequestedLink, getLinkEmail, isRequestedHere } from './signInLink';

const fail = (error?: unknown) => (dispatch: AppDispatch) => {
  CrashlyticsService.log('[signInEmailLink] error');
  dispatch(clearErrors());
  dispatch(showTimeoutAlert({ type: 'error', message: getAuthErrorMessage(getErrorCode(error)) }));
};

/** Signs in with a link from an e-mail. `onDone` runs once the customer is signed in. */
export const signInEmailLink =
  (link: string, onDone?: () => void) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    CrashlyticsService.log('[signInEmailLink] attempt');
    const email = getLinkEmail(link);
    if (!email) {
      dispatch(fail());
      return;
    }
    if (!isRequestedHere(email) && !(await confirmLinkEmail(email))) return;

    const hasCartLines = getState().cart.offers.length > 0;
    const isSignedIn = Boolean(getState().user.access_token);
    const signedInUser = auth.currentUser?.uid;
    dispatch(requestAuth());
    try {
      const { user } = await auth.signInWithEmailLink(email, link);
      const isSameCustomer = isSignedIn && user.uid === signedInUser;
      if (isSignedIn && !isSameCustomer) dispatch(forgetCustomer());
      forgetRequestedLink();
      const token = await dispatch(getOwnToken(user));
      if (!token) return;
      dispatch(receiveOwnToken(user.email, token));
      reportLogin(FirebaseAuthProvider.EMAIL_LINK);
      if (!isSameCustomer) dispatch(loadAccount(hasCartLines));
      onDone?.();
    } catch (error) {
      dispatch(fail(error));
      await dispatch(endIncompleteSignIn());
    }
  };
