/*
 * Renders the Apple button and turns a press into a login: a nonce is created, Apple's sign-in
 * returns an identity token, and the handler from `useSocialLogin` takes over with that token. The
 * parent's `setDisabled` is switched on before the first await and off at the end, also after an
 * error.
 */
import { metricsAuthLoginClick } from '@/analytics/dataLayer';
import { appleSignIn } from '@/platform/appleSignIn';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { FirebaseAuthProvider } from './accountConstants';
import { createNonce } from './social/createNonce';
import { ProviderButton } from './social/ProviderButton';
import type { SocialButtonProps } from './social/SocialButtonProps';
import { useSocialLogin } from './social/useSocialLogin';

/**
 * Signs in with Apple. For a signed-in customer, links Apple to the account or unlinks it. Hidden on Android.
 */
export function SignInWithAppleButton(props: SocialButtonProps) {
  const { connected, guestPhone, disabled, setDisabled } = props;
  const dispatch = useAppDispatch();
  const handleLogin = useSocialLogin(props);

  const press = async () => {
    setDisabled?.(true);
    try {
      const { nonce, hashedNonce } = await createNonce();
      // Apple gets only the hashed nonce, while the login below carries the plain one, so that the
      // token can be matched to this attempt.
      const { identityToken, email } = await appleSignIn.signIn(hashedNonce);
      metricsAuthLoginClick('Apple');
      if (identityToken) {
        const login = { provider: FirebaseAuthProvider.APPLE, accessToken: identityToken, nonce };
        handleLogin({ ...login, email: email ?? undefined, guestPhone });
      }
    } catch {
      dispatch(showErrorText('Please log in your Apple ID account first'));
    }
    setDisabled?.(false);
  };

  if (!appleSignIn.isSupported) return null;
  return (
    <ProviderButton
      name="Apple"
      icon="apple-logo"
      connected={connected}
      disabled={disabled}
      onPress={() => void press()}
    />
  );
}
