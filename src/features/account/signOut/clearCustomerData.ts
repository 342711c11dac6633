import { cookies } from '@/platform/cookies';
import { clearUserInfo } from '@/store/accountActions';
import type { AppThunk } from '@/store/AppThunk';
import { selectAccessToken } from '@/store/selectors';
import { forgetRequestedLink } from '../signInLink';
import { leaveCustomerPages } from './leaveCustomerPages';
import { resetPrivateCache } from './resetPrivateCache';

/**
 * Takes away whatever the next customer on this phone must not see. Each state knows what that is:
 * the cart stays, which joins the cart of the account that signs in next.
 */
export const clearCustomerData = (): AppThunk => (dispatch, getState) => {
  // A guest's failed sign-in comes by here, too.
  if (selectAccessToken(getState())) leaveCustomerPages();
  forgetRequestedLink();
  dispatch(resetPrivateCache());
  dispatch(clearUserInfo());
  // The help desk knows her by them.
  cookies.clear().catch(() => undefined);
};
