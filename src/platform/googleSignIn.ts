import { GoogleSignin, statusCodes } from '@react-native-google-signin/google-signin';

interface ClientIds {
  webClientId: string;
  iosClientId: string;
}

export interface GoogleSignIn {
  /** The `code` of the errors that `signIn` and `hasPlayServices` reject with. */
  errorCodes: { cancelled: string; inProgress: string; playServicesNotAvailable: string };
  configure(clientIds: ClientIds): void;
  /** Rejects when Google Play Services are missing or too old. */
  hasPlayServices(): Promise<boolean>;
  hasPreviousSignIn(): boolean;
  /** Shows Google's dialog. Resolves to the ID token, or to null if there is none. */
  signIn(): Promise<string | null>;
  signOut(): Promise<void>;
}

const errorCodes = {
  cancelled: statusCodes.SIGN_IN_CANCELLED,
  inProgress: statusCodes.IN_PROGRESS,
  playServicesNotAvailable: statusCodes.PLAY_SERVICES_NOT_AVAILABLE,
};

export const googleSignIn: GoogleSignIn = {
  errorCodes,
  configure: (clientIds) => GoogleSignin.configure(clientIds),
  hasPlayServices: () => GoogleSignin.hasPlayServices(),
  hasPreviousSignIn: () => GoogleSignin.hasPreviousSignIn(),
  async signIn() {
    const response = await GoogleSignin.signIn();
    if (response.type === 'success') return response.data.idToken;
    throw Object.assign(new Error('Sign in was cancelled'), { code: errorCodes.cancelled });
  },
  async signOut() {
    await GoogleSignin.signOut();
  },
};
