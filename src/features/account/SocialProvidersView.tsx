import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { RouteName } from '@/navigation/routes';
import { useAuthUser } from '@/platform/useAuthUser';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { FirebaseAuthProvider } from './accountConstants';
import { BiometricAuthButton } from './BiometricAuthButton';
import { FacebookLoginButton } from './FacebookLoginButton';
import { GoogleAuthButton } from './GoogleAuthButton';
import { hasProvider } from './hasProvider';
import { SignInWithAppleButton } from './SignInWithAppleButton';

/** On these screens the buttons sign in, even if a customer is signed in whose profile is missing. */
const SIGN_IN_ROUTES: readonly string[] = ['Authorization', 'Checkout'] satisfies RouteName[];

interface Props {
  /** A phone number typed at the sign-in that no account has. It is saved in the profile afterwards. */
  guestPhone?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The buttons to sign in without a password. For a signed-in customer they link the provider to the account,
 * or unlink it. Only "EditProfile" shows which providers are linked.
 */
export function SocialProvidersView({ guestPhone, style }: Props) {
  const { name: routeName } = useRoute();
  const authUser = useAuthUser();
  const user = useAppSelector(selectUserState);
  const [isBusy, setIsBusy] = useState(false);

  const disabled =
    isBusy ||
    user.isFetching ||
    user.garageCarsLoading ||
    user.getShippingAddressIsFetching ||
    (routeName === 'Checkout' && authUser !== null);
  const isForSignIn = SIGN_IN_ROUTES.includes(routeName);
  const isConnected = (provider: string) =>
    authUser && user.access_token && !isForSignIn
      ? routeName === 'EditProfile' && hasProvider(authUser, provider)
      : undefined;
  const common = { guestPhone, disabled, setDisabled: setIsBusy };
  return (
    <View style={[styles.row, style]}>
      <GoogleAuthButton {...common} connected={isConnected(FirebaseAuthProvider.GOOGLE)} />
      <FacebookLoginButton {...common} connected={isConnected(FirebaseAuthProvider.FACEBOOK)} />
      <SignInWithAppleButton {...common} connected={isConnected(FirebaseAuthProvider.APPLE)} />
      <BiometricAuthButton
        connected={user.profile?.hasDevicePublicKey}
        routeName={routeName}
        disabled={disabled}
        setDisabled={setIsBusy}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 20 },
});
