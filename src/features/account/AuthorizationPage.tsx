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

/** Lets the screen beneath be seen before another one takes its place. */
export const REDIRECT_DELAY_MS = 1500;

/** Points that she was to buy once signed in would otherwise be offered at a later start. */
const forgetWantedPoints = (): AppThunk => (dispatch, getState) => {
  if (!selectAccessToken(getState())) dispatch(hideRechargeModal());
};

/** Signs a customer in, up, or sends her a new password, and closes once she is signed in. */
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
    // It may tell of an e-mail that went out after she had left.
    dispatch(clearResetPasswordError());
    return () => void dispatch(forgetWantedPoints());
  }, [dispatch]);

  const showSignIn = (typedEmail?: string) => {
    navigation.setParams({ email: typedEmail });
    setForm(SIGN_IN);
  };
  useBackHandler(isFocused && form === FORGOT_PASSWORD, () => setForm(SIGN_IN));

  /** The customer whose order it isn't may still be on her way out. */
  const [isOut, setIsOut] = useState(!orderNotExist);
  if (!isOut && !isSignedIn) setIsOut(true);

  /** Whether her profile has been asked for, which follows upon the sign-in. */
  const [isProfileAsked, setIsProfileAsked] = useState(isSignedIn);
  const canTell = !isSignedIn || isFetching || profile !== null;
  if (canTell && isProfileAsked !== isSignedIn) setIsProfileAsked(isSignedIn);

  const isDone = isFocused && isOut && isProfileAsked && !isFetching;
  const leave = useEffectEvent(() => {
    if (orderNotExist) navigation.replace('Orders');
    else navigation.goBack();
    // She has just been told that it couldn't be loaded.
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
