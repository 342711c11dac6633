import { cookies } from '@/platform/cookies';
import { clearUserInfo } from '@/store/accountActions';
import type { AppThunk } from '@/store/AppThunk';
import { selectAccessToken } from '@/store/selectors';
import { forgetRequestedLink } from '../signInLink';
import { leaveCustomerPages } from './leaveCustomerPages';
import { resetPrivateCache } from './resetPrivateCache';

/**
 * Clears what the next customer on this phone must not see. Each reducer decides what to reset. The cart
 * stays until another customer signs in: see `clearPreviousCustomer`.
 */
export const clearCustomerData = (): AppThunk => (dispatch, getState) => {
  // Without a token nobody was signed in, as after a guest's failed sign-in: keep the screens open.
  if (selectAccessToken(getState())) leaveCustomerPages();
  forgetRequestedLink();
  dispatch(resetPrivateCache());
  dispatch(clearUserInfo());
  // The cookies keep the customer signed in to the help desk's website.
  cookies.clear().catch(() => undefined);
};
