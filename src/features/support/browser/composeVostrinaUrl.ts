import { VOS_URL } from '@/config/constants';

export const VOSTRINA_HOST = new URL(VOS_URL).host;

/** Adds UTM parameters to URLs of the OEM catalogue, which tell it that the visitor comes from the app. */
export function composeVostrinaUrl(url: string): string {
  const address = new URL(url);
  if (address.host.includes(VOSTRINA_HOST)) {
    address.searchParams.append('utm_source', 'app_android');
    address.searchParams.append('utm_medium', 'iframe');
  }
  return address.href;
}
