/*
 * Decides which screen a link leads to. `handleLink` takes the first row whose `matches` accepts
 * the parsed link and awaits its `follow`, which returns a target to show, or undefined when there
 * is nothing left to navigate to. The order of rows therefore matters, since a broad test placed
 * higher takes links from those below. The last row accepts everything, and its `isImmediate` lets
 * even an initial link be followed at once instead of being stored.
 */
import { settings } from '@/config/settings';
import { openBargains } from './catalogue/openBargains';
import { openBrand } from './catalogue/openBrand';
import { openCategory } from './catalogue/openCategory';
import { openVehicle } from './catalogue/openVehicle';
import type { LinkRow } from './LinkRow';
import { openEmailAction } from './openEmailAction';
import { openHome } from './openHome';
import {
  isHelpDeskLink,
  openCart,
  openHelpDesk,
  openOrders,
  openExternally,
  openReturns,
  openSharedWishlist,
  openStaticPage,
  openWishlist,
} from './pageLinks';
import type { Link } from './parseLink';

const { MAIN_DOMAIN, WEBSITE_URL } = settings;

/** The last host differs from the first only when the app talks to a local backend. */
const SITE_HOSTS = [MAIN_DOMAIN, `www.${MAIN_DOMAIN}`, new URL(WEBSITE_URL).hostname];

/**
 * Looks for the text anywhere in the path, so "/profile/order/list" also accepts
 * "/u/profile/order/list/order/show/5". A closing slash in the text counts: "/brands" fails the
 * test for "/brands/".
 */
const pathHas =
  (text: string): LinkRow['matches'] =>
  ({ url }) =>
    url.pathname.includes(text);

const isFrontPage = ({ url }: Link) => url.pathname === '/' && SITE_HOSTS.includes(url.hostname);

/** Only pages of our own site are shown in the browser inside the app. */
function isArticle({ url: { protocol, hostname, pathname } }: Link): boolean {
  const isOurSite = SITE_HOSTS.includes(hostname) || hostname.endsWith(`.${MAIN_DOMAIN}`);
  const isPage = protocol === 'https:' || protocol === 'http:';
  // The added slash lets "/pages/article" pass as well, while "/pages/articles" still fails.
  return isOurSite && isPage && `${pathname}/`.startsWith('/pages/article/');
}

/** The first row that matches a link is followed. */
export const linkRows: LinkRow[] = [
  // Any link with the parameter "p", which is a part's id.
  {
    // Being first, this row wins over the path: "/brands/x?p=12" opens part 12, not the brand. An
    // empty "p" falls through to the rows below.
    matches: ({ query }) => Boolean(query.p),
    follow: ({ query }) => ({ route: 'Product', params: { partId: Number(query.p), b2b: false } }),
  },
  { matches: isFrontPage, follow: openHome },
  { matches: pathHas('/checkout/cart/'), follow: openCart },
  { matches: pathHas('/vehicles/'), follow: openVehicle },
  { matches: pathHas('/catalog/'), follow: openCategory },
  { matches: pathHas('/brands/'), follow: openBrand },
  { matches: pathHas('/damaged_parts/'), follow: openBargains('filter[damaged]') },
  { matches: pathHas('/best_offers/'), follow: openBargains('filter[bestOffer]') },
  { matches: pathHas('/u/profile/returns/list'), follow: openReturns },
  { matches: pathHas('/profile/order/list'), follow: openOrders },
  { matches: pathHas('/u/signin'), follow: () => ({ route: 'Authorization' }) },
  { matches: pathHas('/u/email-action'), follow: openEmailAction },
  { matches: pathHas('/u/change-password'), follow: () => ({ route: 'ChangePassword' }) },
  {
    matches: isArticle,
    follow: ({ url }) => ({ route: 'InAppBrowser', params: { url: url.href } }),
  },
  { matches: pathHas('/pages/static/'), follow: openStaticPage },
  { matches: pathHas('/wishlist/shared/'), follow: openSharedWishlist },
  { matches: pathHas('/u/profile/wishlist/'), follow: openWishlist },
  { matches: isHelpDeskLink, follow: openHelpDesk },
  { matches: () => true, follow: openExternally, isImmediate: true },
];
