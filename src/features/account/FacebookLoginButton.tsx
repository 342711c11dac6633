/*
 * Gets a token from Facebook's dialog and hands it to `useSocialLogin`, which does the rest and
 * reports through the store. If the store then holds the error about a missing e-mail address, a
 * sheet asks for one and the sign-in is repeated with the same token. That is why the token and
 * its nonce are kept in `login` until the sheet is closed or the button is pressed again.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { metricsAuthLoginClick } from '@/analytics/dataLayer';
import { Messages } from '@/config/Messages';
import { facebook } from '@/platform/facebook';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { FirebaseAuthProvider } from './accountConstants';
import { createNonce } from './social/createNonce';
import { FacebookEmailModal } from './social/FacebookEmailModal';
import { ProviderButton } from './social/ProviderButton';
import type { SocialButtonProps } from './social/SocialButtonProps';
import { useSocialLogin } from './social/useSocialLogin';

const provider = FirebaseAuthProvider.FACEBOOK;
/**
 * How long the other buttons may stay disabled while the dialog gives no answer.
 */
const DIALOG_TIMEOUT_MS = 10_000;

/** Signs in with Facebook. For a signed-in customer, links Facebook to the account or unlinks it. */
export function FacebookLoginButton(props: SocialButtonProps) {
  const { connected, guestPhone, disabled, setDisabled } = props;
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { authError } = useAppSelector(selectUserState);
  const handleLogin = useSocialLogin(props);
  /** Facebook's response. If the account has no e-mail address, the sign-in is repeated with a typed one. */
  const [login, setLogin] = useState<{ accessToken: string; nonce: string }>();

  const press = async () => {
    setDisabled?.(true);
    // If Facebook's dialog hangs, enable the other ways to sign in again.
    const watchdog = setTimeout(() => {
      facebook.logOut();
      setDisabled?.(false);
    }, DIALOG_TIMEOUT_MS);
    try {
      // Facebook gets only the hash, while the plain nonce goes along with the token to the
      // sign-in.
      const { nonce, hashedNonce } = await createNonce();
      facebook.logOut();
      const { isCancelled, token } = await facebook.logIn(hashedNonce);
      if (isCancelled) dispatch(showErrorText('Please log in to your Facebook account first'));
      // Without a token this is undefined, which also clears an earlier response, so the sheet
      // can't repeat a sign-in with an old one.
      const next = token ? { accessToken: token.accessToken, nonce } : undefined;
      setLogin(next);
      if (next) handleLogin({ provider, ...next });
    } catch {
      dispatch(showErrorText(Messages.requestError));
    }
    // Errors are caught above, so these two lines run after a success, a cancelled dialog and a
    // failure alike.
    clearTimeout(watchdog);
    setDisabled?.(false);
  };
  const signInWithEmail = (email: string) => {
    // Once the sheet is closed there is no token left to sign in with.
    if (!login) return;
    metricsAuthLoginClick('Facebook');
    handleLogin({ provider, ...login, email, guestPhone });
  };

  // The error may stay in the store after the sheet is closed. Clearing `login` is what keeps the
  // sheet from opening again.
  const lacksEmail = authError === Messages.providerWithoutEmail;
  return (
    <>
      <ProviderButton
        name="Facebook"
        icon="facebook-logo"
        connected={connected}
        disabled={disabled}
        onPress={() => void press()}
      />
      <FacebookEmailModal
        isWanted={lacksEmail && isFocused && login !== undefined}
        onEmail={signInWithEmail}
        onClose={() => setLogin(undefined)}
      />
    </>
  );
}
