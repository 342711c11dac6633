import { auth } from '@/platform/auth';
import type { AppThunk } from '@/store/AppThunk';
import { selectAccessToken } from '@/store/selectors';
import { signInExpired } from '@/store/signInExpired';
import type { AppDispatch } from '@/store/store';

/** The app's own sign-out clears the token in this time. If a token is left, Firebase ended the session. */
const SIGN_OUT_MS = 1000;

const endSignIn = (): AppThunk => (dispatch, getState) => {
  if (!auth.currentUser && selectAccessToken(getState())) dispatch(signInExpired());
};

/** Signs out when Firebase itself ends the session, as after a password change on another phone. */
export function watchAuthState(dispatch: AppDispatch): () => void {
  let wasSignedIn = false;
  return auth.onAuthStateChanged((user) => {
    // On a phone the first user may be null, until Firebase has restored the session.
    if (wasSignedIn && !user) setTimeout(() => dispatch(endSignIn()), SIGN_OUT_MS);
    wasSignedIn = user !== null;
  });
}
