import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';
import { safeSignOut } from './safeSignOut';

/**
 * After a failed sign-in, has Firebase forget a customer whom the app takes for a guest: her cart
 * would be sent to an account for which there is no token.
 */
export const endIncompleteSignIn =
  () =>
  async (_dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    if (!getState().user.access_token) await safeSignOut().catch(() => undefined);
  };
