import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import { Platform } from 'react-native';

export interface AppleLogin {
  /** Apple's id of the person. */
  userId: string;
  identityToken: string | null;
  /** Only at the first sign-in, and only when the person shares it. */
  email: string | null;
}

export interface AppleSignIn {
  /** False on Android. */
  isSupported: boolean;
  /**
   * Shows Apple's dialog; rejects when the person closes it. Takes the nonce's SHA-256 hash, in hexadecimal.
   * To sign in with the identity token, `auth.appleCredential` needs the nonce itself.
   */
  signIn(hashedNonce: string): Promise<AppleLogin>;
}

export const appleSignIn: AppleSignIn = {
  isSupported: Platform.OS === 'ios',
  async signIn(hashedNonce) {
    const { user, identityToken, email } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
      nonce: hashedNonce,
    });
    return { userId: user, identityToken, email };
  },
};
