import { VOS_URL } from '@/config/constants';

export const VOSTRINA_HOST = new URL(VOS_URL).host;

/** Tells the catalogue of original parts that the app sends its visitor. Other sites aren't told. */
export function composeVostrinaUrl(url: string): string {
  const address = new URL(url);
  if (address.host.includes(VOSTRINA_HOST)) {
    address.searchParams.append('utm_source', 'app_android');
    address.searchParams.append('utm_medium', 'iframe');
  }
  return address.href;
}
