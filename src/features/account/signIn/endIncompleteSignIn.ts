import type { AppThunk } from '@/store/AppThunk';
import { safeSignOut } from '../safeSignOut';

/**
 * After a failed sign-in, has Firebase forget a customer whom the app takes for a guest: her cart
 * would be sent to an account for which there is no token.
 */
export const endIncompleteSignIn = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  if (getState().user.access_token === null) await safeSignOut().catch(() => undefined);
};
