import type { AppThunk } from '@/store/AppThunk';
import { showSignInModal } from '@/store/searchPointsSlice';
import { afterSheet } from '@/ui/afterSheet';

/**
 * Asks a guest to sign in, which the search by number plate requires. If that search is in a sheet, close
 * the sheet first.
 */
export const showNumberPlateSignIn = (): AppThunk => (dispatch) =>
  afterSheet(() =>
    dispatch(showSignInModal('You should be signed in to search your car by number plate')),
  );
