import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { navigateByUrl } from '@/api/navigateByUrl';
import { createSameScreenCheck } from '@/api/navigationService';
import { refetchQuery } from '@/api/refetchQuery';
import type { ScreenProps } from '@/navigation/routes';
import { useBackHandler } from '@/platform/useBackHandler';
import { clearErrors, clearResetPasswordError } from '@/store/accountActions';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { hideRechargeModal } from '@/store/searchPointsSlice';
import { selectAccessToken, selectUserState } from '@/store/selectors';
import { FormScrollView } from '@/ui/FormScrollView';
import { AuthorizationFormType, type AuthorizationForm } from './accountConstants';
import { offerBiometrics } from './biometrics/deviceKey';
import { SignIn } from './SignIn';
import { ForgotPassword } from './signIn/ForgotPassword';
import { Registration } from './signIn/Registration';
import { useIsSignedIn } from './useIsSignedIn';
import { userApi } from './userApi';

const { SIGN_IN, SIGN_UP, FORGOT_PASSWORD } = AuthorizationFormType;

/** Shows the previous screen for a moment before the link opens another one. */
export const REDIRECT_DELAY_MS = 1500;

/**
 * Cancels an offer of points if the customer leaves without signing in. The offer is persisted, so the app
 * would show it again at the next start.
 */
const forgetWantedPoints = (): AppThunk => (dispatch, getState) => {
  if (!selectAccessToken(getState())) dispatch(hideRechargeModal());
};

/** The screen to sign in, register or reset the password. It closes once the customer is signed in. */
export function AuthorizationPage({ route, navigation }: ScreenProps<'Authorization'>) {
  const dispatch = useAppDispatch();
  const { email, redirectUrl, orderNotExist } = route.params ?? {};
  const [form, setForm] = useState<AuthorizationForm>(route.params?.form ?? SIGN_IN);
  const isFocused = useIsFocused();
  const isSignedIn = useIsSignedIn();
  const { profile, isFetching } = useAppSelector(selectUserState);

  // An error belongs to the form that it came up in.
  useEffect(() => {
    dispatch(clearErrors());
    return () => void dispatch(clearErrors());
  }, [dispatch, form]);

  useEffect(() => {
    // Hide the notice of a recovery e-mail that was sent after an earlier visit to this screen.
    dispatch(clearResetPasswordError());
    return () => void dispatch(forgetWantedPoints());
  }, [dispatch]);

  const showSignIn = (typedEmail?: string) => {
    navigation.setParams({ email: typedEmail });
    setForm(SIGN_IN);
  };
  useBackHandler(isFocused && form === FORGOT_PASSWORD, () => setForm(SIGN_IN));

  /** With `orderNotExist`, the screen stays open until the previous customer is signed out. */
  const [mayClose, setMayClose] = useState(!orderNotExist);
  if (!mayClose && !isSignedIn) setMayClose(true);

  /** Whether the profile request has started, which happens shortly after the sign-in. */
  const [isProfileRequested, setIsProfileRequested] = useState(isSignedIn);
  const hasRequest = isSignedIn && (isProfileRequested || isFetching || profile !== null);
  if (hasRequest !== isProfileRequested) setIsProfileRequested(hasRequest);

  const isDone = isFocused && mayClose && isProfileRequested && !isFetching;
  const leave = useEffectEvent(() => {
    if (orderNotExist) navigation.replace('Orders');
    else navigation.goBack();
    // The profile request has failed, and its error was shown: retry quietly.
    if (!profile) void dispatch(refetchQuery(userApi.endpoints.getProfile, { isQuiet: true }));
    if (redirectUrl) {
      const isStillHere = createSameScreenCheck();
      const follow = () => isStillHere() && void dispatch(navigateByUrl({ url: redirectUrl }));
      setTimeout(follow, REDIRECT_DELAY_MS);
    }
    void dispatch(offerBiometrics());
  });
  useEffect(() => {
    if (isDone) leave();
  }, [isDone]);

  return (
    <FormScrollView>
      {form === SIGN_IN && <SignIn />}
      {form === SIGN_UP && <Registration email={email} onSignIn={showSignIn} />}
      {form === FORGOT_PASSWORD && <ForgotPassword email={email} onSignIn={showSignIn} />}
    </FormScrollView>
  );
}
