import type { GoogleSignIn } from './googleSignIn';
import { askForPerson } from './socialDialog.web';

const errorCodes = {
  cancelled: 'SIGN_IN_CANCELLED',
  inProgress: 'IN_PROGRESS',
  playServicesNotAvailable: 'PLAY_SERVICES_NOT_AVAILABLE',
};

let isSignedIn = false;

export const googleSignIn: GoogleSignIn = {
  errorCodes,
  configure: () => undefined,
  hasPlayServices: async () => true,
  hasPreviousSignIn: () => isSignedIn,
  async signIn() {
    const person = await askForPerson('google');
    if (!person) {
      throw Object.assign(new Error('Sign in was cancelled'), { code: errorCodes.cancelled });
    }
    isSignedIn = true;
    return person.token;
  },
  async signOut() {
    isSignedIn = false;
  },
};
