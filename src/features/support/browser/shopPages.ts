import { settings } from '@/config/settings';
import { decodeText } from '@/ui/decodeText';
import { VOSTRINA_HOST } from './composeVostrinaUrl';

const SHOP = new URL(settings.PRODUCT_SITE_URL);

/** The shop's own pages open in the app, except its texts. */
export const isShopPage = ({ host, pathname }: URL) =>
  host === SHOP.host && !pathname.startsWith('/pages/static/');

/** Whether the URL is the OEM catalogue's redirect, which leads back to the shop with the chosen part. */
export const isOemRedirect = ({ host, pathname }: URL) =>
  host.includes(VOSTRINA_HOST) && pathname.startsWith('/redirect');

/** The OEM catalogue encodes some of its links from the "#" on. `decodeFragment` replaces these escapes. */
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

/** What was chosen in the OEM catalogue: a part, a part number to search for, or nothing. */
export type OemSelection =
  | { kind: 'part' }
  | { kind: 'part number'; keyword: string; brand?: string }
  | { kind: 'nothing chosen' };

/** Reads the choice from the URL of a shop page. Undefined if the app has nothing to show for that page. */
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
