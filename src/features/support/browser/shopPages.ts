import { settings } from '@/config/settings';
import { decodeText } from '@/ui/decodeText';
import { VOSTRINA_HOST } from './composeVostrinaUrl';

const SHOP = new URL(settings.PRODUCT_SITE_URL);

/** The shop's own pages open in the app, except its texts. */
export const isShopPage = ({ host, pathname }: URL) =>
  host === SHOP.host && !pathname.startsWith('/pages/static/');

/** From there the makers' catalogue leads back to the shop, with the part that she has chosen. */
export const isOemRedirect = ({ host, pathname }: URL) =>
  host.includes(VOSTRINA_HOST) && pathname.startsWith('/redirect');

/** The makers' catalogue writes some of its links with their "#" encoded, and all that follows it. */
const ESCAPES: [encoded: string, text: string][] = [
  ['%23', '#'],
  ['%25', '%'],
  ['%7B', '{'],
  ['%7D', '}'],
  ['%20', ' '],
  ['%3A', ':'],
  ['%3B', ';'],
];

export function decodeFragment(address: string): string {
  if (!address.includes('%23') || address.includes('#')) return address;
  return ESCAPES.reduce((text, [encoded, plain]) => text.replaceAll(encoded, plain), address);
}

/** What the makers' catalogue hands over: a part by its page, a number to search for, or nothing. */
export type OemSelection =
  | { kind: 'part' }
  | { kind: 'part number'; keyword: string; brand?: string }
  | { kind: 'nothing chosen' };

/** Undefined where there is nothing in the app for a page of the shop. */
export function parseOemSelection(url: URL): OemSelection | undefined {
  const [, section, keyword, brand] = url.pathname.split('/');
  if (/^\/catalog\/part-.*-[^/]/.test(url.pathname)) return { kind: 'part' };
  if ((section === 'search' || section === 'partnumber') && keyword) {
    const filter = url.searchParams.get('filter[brand]');
    return { kind: 'part number', keyword, brand: brand || filter || undefined };
  }
  return url.href === SHOP.href ? { kind: 'nothing chosen' } : undefined;
}

export const decodePartNumber = (keyword: string) => decodeText(keyword).replace(/\s/g, '');
