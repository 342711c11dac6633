import { settings } from '@/config/settings';
import { SOCIAL_LINKS, type SocialLink } from '../socialLinks';

const SHOP_HOSTS = [new URL(settings.PRODUCT_SITE_URL).host, ...settings.PRODUCT_SITE_TEST_HOSTS];

/** The start of the shop's e-mail domain, such as "@tarvel": it identifies links to all its addresses. */
const [MAIL_MARK = ''] = /@[^.]+/.exec(settings.SUPPORT_EMAIL) ?? [];

const SOCIAL_PATH = '/website/social/';

export const isShopAddress = ({ host }: URL) => SHOP_HOSTS.includes(host);

/** A link on a help desk page that the app opens itself. */
export type HelpDeskLink =
  | { kind: 'mail' | 'outside' | 'sign in' | 'text of the shop' | 'home' }
  | { kind: 'social'; link: SocialLink };

/** Returns how the app opens a link of the help desk. Undefined if the web view loads it. */
export function readHelpDeskLink(url: URL): HelpDeskLink | undefined {
  const { href, protocol, pathname } = url;
  if (href.includes(MAIL_MARK)) return { kind: 'mail' };
  if (protocol === 'tel:' || protocol === 'mailto:') return { kind: 'outside' };
  if (/^\/web\/login\/?$/.test(pathname)) return { kind: 'sign in' };
  const network = pathname.startsWith(SOCIAL_PATH) && pathname.slice(SOCIAL_PATH.length);
  const link = SOCIAL_LINKS.find(({ label }) => label.toLowerCase() === network);
  if (link) return { kind: 'social', link };
  if (!isShopAddress(url)) return undefined;
  return { kind: pathname.startsWith('/pages/static/') ? 'text of the shop' : 'home' };
}
