import type { AppThunk } from '@/store/AppThunk';
import { showSignInModal } from '@/store/searchPointsSlice';
import { afterSheet } from '@/ui/afterSheet';

/**
 * Asks a guest to sign in who wanted to find a car by its number plate. A sheet in which she did has to
 * be told to close before.
 */
export const showNumberPlateSignIn = (): AppThunk => (dispatch) =>
  afterSheet(() =>
    dispatch(showSignInModal('You should be signed in to search your car by number plate')),
  );
