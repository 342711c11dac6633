import { settings } from '@/config/settings';
import { SOCIAL_LINKS, type SocialLink } from '../socialLinks';

const SHOP_HOSTS = [new URL(settings.PRODUCT_SITE_URL).host, ...settings.PRODUCT_SITE_TEST_HOSTS];

/** In every address of the marketplace's people, such as "@tarvel" in "support@tarvel.example". */
const [MAIL_MARK = ''] = /@[^.]+/.exec(settings.SUPPORT_EMAIL) ?? [];

const SOCIAL_PATH = '/website/social/';

export const isShopAddress = ({ host }: URL) => SHOP_HOSTS.includes(host);

/** What the app does itself when a page of the help desk leads there. */
export type HelpDeskLink =
  | { kind: 'mail' | 'outside' | 'sign in' | 'text of the shop' | 'home' }
  | { kind: 'social'; link: SocialLink };

/** Undefined for a page that the help desk's own view shows. */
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
