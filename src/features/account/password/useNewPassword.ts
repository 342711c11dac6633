import { useEffect, useEffectEvent, useState } from 'react';
import { useForm } from 'react-hook-form';
import { metricsAuthForgotPassClick } from '@/analytics/dataLayer';
import { clearRoutesFromHistory } from '@/api/navigationService';
import { auth } from '@/platform/auth';
import { getErrorCode } from '@/platform/AuthError';
import type { AuthCredential } from '@/platform/AuthService';
import { showErrorText, showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { getAuthErrorMessage } from '../signIn/authErrorTexts';
import { completeSignIn } from '../signIn/customerToken';
import { sendSignInLink } from '../signInLink';
import { awaitSignInLink } from './awaitSignInLink';
import { showPasswordChangeError } from './showPasswordChangeError';

/** Signs the current user in again, as Firebase requires before it changes a password. */
const reauthenticate =
  (credential: AuthCredential): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { user } = await auth.reauthenticateWithCredential(credential);
    dispatch(completeSignIn(user.email, await user.getIdTokenResult()));
  };

/** Changes the password of the account that `oobCode` was e-mailed to. */
const resetPassword =
  (oobCode: string, password: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { email } = (await auth.checkActionCode(oobCode)).data;
    await auth.confirmPasswordReset(oobCode, password);
    // The change has ended all sessions of the account. If it is signed in on this phone, sign in again.
    if (email && email === auth.currentUser?.email) {
      const credential = auth.emailCredential(email, password);
      await dispatch(reauthenticate(credential)).catch(() => undefined);
    }
  };

/** Changes a password. Firebase may require the customer to reauthenticate first. */
export function useNewPassword(oobCode?: string) {
  const dispatch = useAppDispatch();
  const profile = useAppSelector(selectUserProfile);
  const form = useForm({
    mode: 'onChange',
    defaultValues: { password: '', passwordVerify: '', currentPassword: '' },
  });
  const [isBusy, setIsBusy] = useState(false);
  const [needsReauthentication, setNeedsReauthentication] = useState(false);
  /** Why the customer couldn't be reauthenticated. */
  const [error, setError] = useState('');
  const [hasForgotten, setHasForgotten] = useState(false);
  const [isSendingLink, setIsSendingLink] = useState(false);
  const [isLinkSent, setIsLinkSent] = useState(false);

  const run = async (change: Promise<void>) => {
    setIsBusy(true);
    setError('');
    try {
      await change;
      const message = 'Password was successfully changed!';
      dispatch(showTimeoutAlert({ type: 'success', message }));
      clearRoutesFromHistory(['ChangePassword']);
    } catch (reason) {
      if (getErrorCode(reason) === 'auth/requires-recent-login') setNeedsReauthentication(true);
      else dispatch(showPasswordChangeError(reason));
    }
    setIsBusy(false);
  };
  const arePasswordsValid = () =>
    form.trigger(['password', 'passwordVerify'], { shouldFocus: true });
  const save = async () => {
    // The customer may have edited the fields before signing in again.
    if (await arePasswordsValid()) {
      await run(auth.updatePassword(form.getValues('password')));
      return;
    }
    // The customer has just signed in again: CHANGE can save the corrected password without asking again.
    setNeedsReauthentication(false);
    setIsBusy(false);
  };

  const reauthenticateAndSave = async (credential: AuthCredential) => {
    setIsBusy(true);
    setError('');
    try {
      await dispatch(reauthenticate(credential));
    } catch (reason) {
      const code = getErrorCode(reason);
      setError(getAuthErrorMessage(code));
      if (code === 'auth/wrong-password') setHasForgotten(true);
      setIsBusy(false);
      return;
    }
    await save();
  };

  const submit = form.handleSubmit(async ({ password, currentPassword }) => {
    if (isBusy) return;
    const { currentUser } = auth;
    if (currentUser?.email && currentPassword) {
      await reauthenticateAndSave(auth.emailCredential(currentUser.email, currentPassword));
    } else if (oobCode) {
      await run(dispatch(resetPassword(oobCode, password)));
    } else if (currentUser) {
      await save();
    }
  });

  const sendLink = async () => {
    if (!(await arePasswordsValid()) || !profile?.email) return;
    metricsAuthForgotPassClick();
    setIsSendingLink(true);
    setIsLinkSent(false);
    setError('');
    await sendSignInLink(profile.email).then(
      () => setIsLinkSent(true),
      (reason: unknown) => setError(getAuthErrorMessage(getErrorCode(reason))),
    );
    setIsSendingLink(false);
  };
  const saveAfterLink = useEffectEvent(() => void save());
  useEffect(() => (isLinkSent ? awaitSignInLink(() => saveAfterLink()) : undefined), [isLinkSent]);

  return {
    form,
    isBusy,
    needsReauthentication,
    error,
    hasForgotten,
    isSendingLink,
    isLinkSent,
    submit: () => void submit(),
    reauthenticateAndSave: (credential: AuthCredential) => void reauthenticateAndSave(credential),
    /** The phone's key may be that of another account, which must not get the password. */
    onSignIn(isSameUser: boolean) {
      if (isSameUser) {
        void save();
        return;
      }
      dispatch(showErrorText('Incorrect user'));
      clearRoutesFromHistory(['ChangePassword']);
    },
    sendLink: () => void sendLink(),
  };
}
