/*
 * Completes a sign-in from an email link: it reads the address from the link, has it confirmed if
 * this device didn't request the link, signs in to Firebase and exchanges the user for a customer
 * token. The account is loaded only if the customer has changed. Errors thrown on the way go
 * through `fail`, and then the half-finished sign-in is ended.
 */
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { auth } from '@/platform/auth';
import { getErrorCode } from '@/platform/AuthError';
import { clearErrors, requestAuth } from '@/store/accountActions';
import { showErrorText } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { FirebaseAuthProvider } from './accountConstants';
import { continueAfterLink } from './password/awaitSignInLink';
import { getAuthErrorMessage } from './signIn/authErrorTexts';
import { confirmLinkEmail } from './signIn/confirmLinkEmail';
import { getCustomerToken, completeSignIn } from './signIn/customerToken';
import { endIncompleteSignIn } from './signIn/endIncompleteSignIn';
import { loadAccount } from './signIn/loadAccount';
import { reportLogin } from './signIn/reportLogin';
import { forgetRequestedLink, getLinkEmail, isRequestedHere } from './signInLink';

const fail =
  (error?: unknown): AppThunk =>
  (dispatch) => {
    CrashlyticsService.log('[signInEmailLink] error');
    dispatch(clearErrors());
    dispatch(showErrorText(getAuthErrorMessage(getErrorCode(error))));
  };

/**
 * Signs in with a link from an e-mail, then calls `onDone`. If a screen waits for this sign-in, it continues
 * that screen instead: see `awaitSignInLink`.
 */
export const signInEmailLink =
  (link: string, onDone?: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    CrashlyticsService.log('[signInEmailLink] attempt');
    const email = getLinkEmail(link);
    if (!email) {
      dispatch(fail());
      return;
    }
    // Returns before `requestAuth`, so a closed prompt leaves no loading state behind.
    if (!isRequestedHere(email) && !(await confirmLinkEmail(email))) return;

    // Read these three before the sign-in, which replaces `auth.currentUser`; afterwards the
    // customers could no longer be compared.
    const hasCartLines = getState().cart.offers.length > 0;
    const isSignedIn = Boolean(getState().user.access_token);
    const signedInUser = auth.currentUser?.uid;
    dispatch(requestAuth());
    try {
      const { user } = await auth.signInWithEmailLink(email, link);
      const isSameCustomer = isSignedIn && user.uid === signedInUser;
      forgetRequestedLink();
      const token = await dispatch(getCustomerToken(user));
      if (!token) return;
      dispatch(completeSignIn(user.email, token));
      reportLogin(FirebaseAuthProvider.EMAIL_LINK);
      if (!isSameCustomer) dispatch(loadAccount(hasCartLines));
      // A waiting screen continues only for the same customer. After a change of customer
      // `continueAfterLink` isn't even called, and `onDone` runs.
      if (!isSameCustomer || !continueAfterLink()) onDone?.();
    } catch (error) {
      dispatch(fail(error));
      await dispatch(endIncompleteSignIn());
    }
  };
