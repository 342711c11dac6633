import { auth } from '@/platform/auth';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { push } from '../navigationService';
import type { FollowLink } from './LinkRow';

/** Some links ask the customer to sign in first; the cart then waits behind that screen. */
export const openCart: FollowLink = ({ query }) => {
  const params = { step: CHECKOUT_STEPS.CART };
  if (!query.check_auth || auth.currentUser) return { route: 'Checkout', params };

  push('Checkout', params);
  push('Authorization');
  return undefined;
};
