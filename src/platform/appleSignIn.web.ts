import type { AppleSignIn } from './appleSignIn';
import { askForPerson } from './socialDialog.web';
import { standInState } from './standIns.web';

/** The browser counts as an Android phone, unless a test wants the dialog. */
export const appleSignIn: AppleSignIn = {
  get isSupported() {
    return standInState.hasAppleSignIn;
  },
  async signIn() {
    const person = await askForPerson('apple');
    if (!person) throw new Error('Sign in was cancelled');
    return { userId: person.id, identityToken: person.token, email: person.email ?? null };
  },
};
