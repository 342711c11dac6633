import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { navigateByUrl } from '@/api/navigateByUrl';
import type { ScreenProps } from '@/navigation/routes';
import { useBackKey } from '@/platform/useBackKey';
import { clearErrors } from '@/store/accountActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { FormScrollView } from '@/ui/FormScrollView';
import { AuthorizationFormType, type AuthorizationForm } from './accountConstants';
import { offerBiometrics } from './biometrics/deviceKey';
import { SignIn } from './SignIn';
import { ForgotPassword } from './signIn/ForgotPassword';
import { Registration } from './signIn/Registration';
import { useIsSignedIn } from './useIsSignedIn';

const { SIGN_IN, SIGN_UP, FORGOT_PASSWORD } = AuthorizationFormType;

/** Lets the screen beneath be seen before another one takes its place. */
const REDIRECT_DELAY_MS = 1500;

/** Signs a customer in, up, or sends her a new password, and closes once she is signed in. */
export function AuthorizationPage({ route, navigation }: ScreenProps<'Authorization'>) {
  const dispatch = useAppDispatch();
  const { email, redirectUrl, orderNotExist } = route.params ?? {};
  const [form, setForm] = useState<AuthorizationForm>(route.params?.form ?? SIGN_IN);
  const isFocused = useIsFocused();
  const isSignedIn = useIsSignedIn();
  const user = useAppSelector(selectUserState);

  // An error belongs to the form that it came up in.
  useEffect(() => {
    dispatch(clearErrors());
    return () => void dispatch(clearErrors());
  }, [dispatch, form]);

  const showSignIn = (typedEmail?: string) => {
    navigation.setParams({ email: typedEmail });
    setForm(SIGN_IN);
  };
  useBackKey(isFocused && form === FORGOT_PASSWORD, () => setForm(SIGN_IN));

  /** The customer whose order it isn't may still be on her way out. */
  const [isOut, setIsOut] = useState(!orderNotExist);
  if (!isOut && !user.profile) setIsOut(true);

  const hasAccount = form === SIGN_UP || (user.profile !== null && !user.garageCarsLoading);
  const isDone = isFocused && isOut && isSignedIn && hasAccount && !user.isFetching;
  const leave = useEffectEvent(() => {
    if (orderNotExist) navigation.replace('Orders');
    else navigation.goBack();
    if (redirectUrl) {
      setTimeout(() => void dispatch(navigateByUrl({ url: redirectUrl })), REDIRECT_DELAY_MS);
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
