import { auth } from '@/platform/auth';
import type { AppThunk } from '@/store/AppThunk';
import { selectAccessToken } from '@/store/selectors';
import { signInExpired } from '@/store/signInExpired';
import type { AppDispatch } from '@/store/store';

/** By then the app's own sign-out has cleared the token. If it is still there, Firebase ended the session. */
const PATIENCE_MS = 1000;

const endSignIn = (): AppThunk => (dispatch, getState) => {
  if (!auth.currentUser && selectAccessToken(getState())) dispatch(signInExpired());
};

/** Notices when Firebase itself ends a session, as after a new password on another phone. */
export function watchAuthState(dispatch: AppDispatch): () => void {
  let wasSignedIn = false;
  return auth.onAuthStateChanged((user) => {
    // On a phone the first user may be null, until Firebase has restored the session.
    if (wasSignedIn && !user) setTimeout(() => dispatch(endSignIn()), PATIENCE_MS);
    wasSignedIn = user !== null;
  });
}
