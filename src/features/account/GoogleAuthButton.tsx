/*
 * Takes an ID token from Google's dialog and passes it to `useSocialLogin`, or unlinks Google if
 * it is connected. `press` surrounds both ways: it configures Google's library first, disables the
 * buttons meanwhile and turns any error thrown on the way into an alert.
 */
import { useState } from 'react';
import { getErrorCode } from '@/platform/AuthError';
import { googleSignIn } from '@/platform/googleSignIn';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectAccessToken } from '@/store/selectors';
import { FirebaseAuthProvider } from './accountConstants';
import { configureGoogleSignIn, signOutGoogle } from './googleSession';
import { safeSignOut } from './safeSignOut';
import { ProviderButton } from './social/ProviderButton';
import type { SocialButtonProps } from './social/SocialButtonProps';
import { unlinkSocialMediaProvider } from './social/toggleSocialProvider';
import { useSocialLogin } from './social/useSocialLogin';

const provider = FirebaseAuthProvider.GOOGLE;
const { errorCodes } = googleSignIn;

/**
 * Texts for the failures a customer can understand, found by the error's code.
 */
const FAILURES = new Map([
  [errorCodes.cancelled, 'Please log in to your Google account first'],
  [errorCodes.inProgress, 'Sign in process is in progress already'],
  [errorCodes.playServicesNotAvailable, 'Google Play Services not available or outdated'],
]);

/**
 * An error with another code is shown as the code and its message, such as "7 - Timeout". A thrown
 * value that isn't an `Error` leaves the part after the dash empty.
 */
function describeFailure(error: unknown) {
  const code = getErrorCode(error);
  return FAILURES.get(code) ?? `${code} - ${error instanceof Error ? error.message : ''}`;
}

/** Signs in with Google. For a signed-in customer, links Google to the account or unlinks it. */
export function GoogleAuthButton(props: SocialButtonProps) {
  const { connected, guestPhone, disabled, setDisabled } = props;
  const dispatch = useAppDispatch();
  const accessToken = useAppSelector(selectAccessToken);
  const handleLogin = useSocialLogin(props);
  const [isBusy, setIsBusy] = useState(false);

  // The steps depend on their order: missing Play Services end the attempt before any session is
  // touched, and old sessions are gone before the dialog opens. An error in any step goes to
  // `press`.
  const logIn = async () => {
    await googleSignIn.hasPlayServices();
    // Otherwise Google signs in to the last account, without letting the customer choose one.
    if (googleSignIn.hasPreviousSignIn()) await signOutGoogle();
    // Firebase may have kept a session that the app has lost.
    if (accessToken === null) await safeSignOut();
    const idToken = await googleSignIn.signIn();
    // Without a token nothing is sent and no alert is shown. The sign-in isn't awaited, so the
    // button stops being busy as soon as the token is handed over.
    if (idToken) handleLogin({ provider, accessToken: idToken, guestPhone });
  };
  const press = async () => {
    setIsBusy(true);
    setDisabled?.(true);
    try {
      // Stands inside the `try`, so that a failure here is shown too and the buttons are enabled
      // again.
      configureGoogleSignIn();
      await (connected ? dispatch(unlinkSocialMediaProvider(provider)) : logIn());
    } catch (error) {
      dispatch(showErrorText(describeFailure(error)));
    }
    // Reached after a failure as well, since the `catch` doesn't throw again.
    setIsBusy(false);
    setDisabled?.(false);
  };

  return (
    <ProviderButton
      name="Google"
      icon="google-logo"
      connected={connected}
      isBusy={isBusy}
      disabled={disabled}
      onPress={() => void press()}
    />
  );
}
