import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { auth } from '@/platform/auth';
import { biometrics } from '@/platform/biometrics';
import { deviceInfo } from '@/platform/deviceInfo';
import { useAuthUser } from '@/platform/useAuthUser';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { enableBiometrics, disableBiometrics } from './biometrics/deviceKey';
import { signInBiometrics } from './biometrics/signInBiometrics';
import { ProviderButton } from './social/ProviderButton';

interface Props {
  /** The current screen's name. On "EditProfile" the button turns the sign-in by fingerprint on or off. */
  routeName: string;
  /** Whether the account has the public key of a phone. */
  connected?: boolean;
  disabled?: boolean;
  /** Disables the other buttons while this one is busy. */
  setDisabled?: (isDisabled: boolean) => void;
  /** Called after a sign-in. `isSameUser` tells whether the same account was signed in before. */
  onSignIn?: (isSameUser: boolean) => void;
}

/** Signs in by fingerprint, or turns that on and off. Hidden if this phone can't do either. */
export function BiometricAuthButton({
  routeName,
  connected = false,
  disabled,
  setDisabled,
  onSignIn,
}: Props) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const authUser = useAuthUser();
  const [isBusy, setIsBusy] = useState(false);
  /** Undefined without a sensor. */
  const [hasKeys, setHasKeys] = useState<boolean>();

  useEffect(() => {
    biometrics
      .getSensor()
      .then(biometrics.hasKeys)
      .then(setHasKeys, () => undefined);
  }, []);

  const isEditing = routeName === 'EditProfile';
  const canSignIn = hasKeys && (!authUser || routeName === 'ChangePassword');
  const isShown = canSignIn || (authUser && isEditing && hasKeys !== undefined);
  if (!isFocused || deviceInfo.isEmulator || !isShown) return null;

  // Elsewhere a press signs in. The saved profile may still say `connected` when the token is gone.
  const isConnected = isEditing && hasKeys && connected;
  const signIn = async () => {
    const isSignedIn = await dispatch(signInBiometrics());
    if (isSignedIn) onSignIn?.(auth.currentUser?.uid === authUser?.uid);
  };
  const press = async () => {
    setIsBusy(true);
    setDisabled?.(true);
    if (isConnected) await dispatch(disableBiometrics());
    else if (canSignIn) await signIn();
    else await dispatch(enableBiometrics());
    await biometrics.hasKeys().then(setHasKeys, () => undefined);
    setIsBusy(false);
    setDisabled?.(false);
  };

  return (
    <ProviderButton
      name="biometrics"
      icon="fingerprint"
      iconColor={colors.FREE_DELIVERY_LABEL_BACKGROUND}
      connected={isEditing ? isConnected : undefined}
      isBusy={isBusy}
      disabled={disabled}
      onPress={() => void press()}
    />
  );
}
