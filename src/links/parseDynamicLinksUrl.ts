import { settings } from '@/config/settings';

/** The link inside a dynamic link. Other links are returned unchanged. */
export function parseDynamicLinksUrl(url: string): string {
  const { hostname, searchParams } = new URL(url);
  const isDynamicLink = settings.DYNAMIC_LINK_HOSTS.includes(hostname);
  return (isDynamicLink && searchParams.get('link')) || url;
}
