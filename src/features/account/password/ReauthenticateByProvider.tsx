/*
 * Offers the ways to prove who the customer is other than by typing a password. The Google,
 * Facebook and Apple buttons pass a credential up, and the parent still has to reauthenticate with
 * it. The fingerprint button signs in by itself and reports only whether the user stayed the same,
 * hence the two separate callbacks.
 */
import { StyleSheet, View } from 'react-native';
import type { AuthCredential } from '@/platform/AuthService';
import { useAuthUser } from '@/platform/useAuthUser';
import { useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';
import { FirebaseAuthProvider } from '../accountConstants';
import { BiometricAuthButton } from '../BiometricAuthButton';
import { FacebookLoginButton } from '../FacebookLoginButton';
import { GoogleAuthButton } from '../GoogleAuthButton';
import { hasProvider } from '../hasProvider';
import { SignInWithAppleButton } from '../SignInWithAppleButton';

const { GOOGLE, FACEBOOK, APPLE } = FirebaseAuthProvider;

interface Props {
  /**
   * Despite its name, it receives the credential and returns nothing; `NewPasswordForm` passes a
   * function that reauthenticates with it and then saves the password.
   */
  getCredential: (credential: AuthCredential) => void;
  /** Called after a sign-in by fingerprint, which may be to another account than before. */
  onSignIn: (isSameUser: boolean) => void;
}

/** The buttons to reauthenticate without a password: one for each way to sign in that the account has. */
export function ReauthenticateByProvider({ getCredential, onSignIn }: Props) {
  const authUser = useAuthUser();
  // Without a loaded profile this is false, so the fingerprint button stays hidden until the store
  // has one.
  const hasDeviceKey = useAppSelector(selectUserProfile)?.hasDevicePublicKey ?? false;
  const isLinked = (provider: string) => hasProvider(authUser, provider);
  // Without this return, an account that has only a password would see the heading above an empty
  // row. A device key alone is enough to go on. The return must stay below the hooks, which React
  // needs to run in the same order on each render.
  if (!hasDeviceKey && ![GOOGLE, FACEBOOK, APPLE].some(isLinked)) return null;
  return (
    <View style={styles.block}>
      <Text style={styles.text}>Or authorize with one of available methods</Text>
      <View style={styles.row}>
        {isLinked(GOOGLE) && <GoogleAuthButton getCredential={getCredential} />}
        {isLinked(FACEBOOK) && <FacebookLoginButton getCredential={getCredential} />}
        {isLinked(APPLE) && <SignInWithAppleButton getCredential={getCredential} />}
        {hasDeviceKey && <BiometricAuthButton routeName="ChangePassword" onSignIn={onSignIn} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 15, marginTop: 10 },
  text: { fontSize: 14, color: colors.BLOCK_TEXT, textAlign: 'center' },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 20 },
});
