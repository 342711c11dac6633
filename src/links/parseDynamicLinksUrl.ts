import { settings } from '@/config/settings';

/** The link that a dynamic link brings along; any other link as it is. */
export function parseDynamicLinksUrl(url: string): string {
  const { hostname, searchParams } = new URL(url);
  const isDynamicLink = settings.DYNAMIC_LINK_HOSTS.includes(hostname);
  return (isDynamicLink && searchParams.get('link')) || url;
}
