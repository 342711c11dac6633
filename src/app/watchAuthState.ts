import { auth } from '@/platform/auth';
import type { AppThunk } from '@/store/AppThunk';
import { selectAccessToken } from '@/store/selectors';
import { signInExpired } from '@/store/signInExpired';
import type { AppDispatch } from '@/store/store';

/** The app's own sign-outs have forgotten the customer by then. */
const PATIENCE_MS = 1000;

const endSignIn = (): AppThunk => (dispatch, getState) => {
  if (!auth.currentUser && selectAccessToken(getState())) dispatch(signInExpired());
};

/** Notices when Firebase itself ends a sign-in, as after a new password on another phone. */
export function watchAuthState(dispatch: AppDispatch): () => void {
  let wasSignedIn = false;
  return auth.onAuthStateChanged((user) => {
    // A phone may say at first that there is nobody, until it has read who was signed in last.
    if (wasSignedIn && !user) setTimeout(() => dispatch(endSignIn()), PATIENCE_MS);
    wasSignedIn = user !== null;
  });
}
