import { auth } from '@/platform/auth';
import { decodeText } from '@/ui/decodeText';
import type { FollowLink, Target } from './LinkRow';
import type { Link } from './parseLink';

const ORDER = '/u/profile/order/list/order/show';

/** A guest signs in first; the sign-in screen then follows the link again. */
const whenSignedIn =
  (getTarget: (link: Link) => Target): FollowLink =>
  (link) =>
    auth.currentUser
      ? getTarget(link)
      : { route: 'Authorization', params: { redirectUrl: link.url.href } };

export const openReturns = whenSignedIn(() => ({ route: 'MyReturns' }));

/** One order, or the list of all. */
export const openOrders = whenSignedIn(({ url: { pathname }, query: { box } }) => {
  const [, order = ''] = pathname.split(ORDER);
  const orderId = decodeText(order.replace(/^\/+|\/+$/g, ''));
  if (!orderId) return { route: 'Orders' };
  return {
    route: 'OrderInfo',
    params: { orderId, ...(box !== undefined && { boxNumber: box }) },
  };
});
