// The handlers of simple links. Those for the catalogue and for e-mailed links have files of their own.
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { clearRoutesFromHistory, createSameScreenCheck, push } from '@/api/navigationService';
import { redactUrl } from '@/api/redactUrl';
import { CONTACTS_TITLE } from '@/features/support/contactsTitle';
import { getHelpDeskToken, getSignOnUrl, isHelpDesk } from '@/features/support/helpDesk';
import { auth } from '@/platform/auth';
import { links } from '@/platform/links';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { setInitialUrl } from '@/store/coreSlice';
import { decodeText } from '@/ui/decodeText';
import type { LinkHandler, Target } from './LinkRow';
import type { Link } from './parseLink';

/** Some links ask the customer to sign in first; the cart then waits behind that screen. */
export const openCart: LinkHandler = ({ query }) => {
  const params = { step: CHECKOUT_STEPS.CART };
  if (!query.check_auth || auth.currentUser) return { route: 'Checkout', params };

  push('Checkout', params);
  push('Authorization');
  return undefined;
};

const ORDER = '/u/profile/order/list/order/show';

/** A guest signs in first; the sign-in screen then follows the link again. */
const whenSignedIn =
  (getTarget: (link: Link) => Target): LinkHandler =>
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

export const openWishlist: LinkHandler = ({ url, segments: [, , , id = ''] }) => ({
  route: 'WishlistSingle',
  params: { id, url: url.href },
});

/** A list that another customer shares. */
export const openSharedWishlist: LinkHandler = ({ url, segments: [, second = '', third] }) => {
  const shared = second !== '' && third !== undefined;
  return {
    route: 'WishlistSingle',
    params: { id: shared ? third : second, shared, url: url.href },
  };
};

export const openStaticPage: LinkHandler = ({ segments: [, , pageSlug] }) => {
  if (!pageSlug) return undefined;
  if (pageSlug !== 'contacts') return { route: 'Static', params: { pageSlug } };
  return { route: 'Contacts', params: CONTACTS_TITLE };
};

export const isHelpDeskLink = ({ url }: Link) => isHelpDesk(url);

/** Opens a page of the help desk. A token in its URL signs the customer in there. */
export const openHelpDesk: LinkHandler = async ({ url: { href, pathname } }, { dispatch }) => {
  const isStillHere = createSameScreenCheck();
  const token = await dispatch(getHelpDeskToken());
  if (!isStillHere()) return undefined;
  clearRoutesFromHistory(['SupportBrowser']);
  const url = token ? getSignOnUrl(token, pathname) : href;
  return { route: 'SupportBrowser', params: { url } };
};

/** Leaves a link that the app has no screen for to the system. */
export const openExternally: LinkHandler = async ({ url }, { dispatch }) => {
  CrashlyticsService.log('Navigate by url (default)');
  try {
    await links.open(url.href);
    dispatch(setInitialUrl(null));
  } catch {
    // The system's own error message would contain the whole URL, which may hold a token.
    CrashlyticsService.recordError(new Error(`Nothing opens ${redactUrl(url.href)}`));
  }
  return undefined;
};
