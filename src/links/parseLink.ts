import { settings } from '@/config/settings';
import { parseDynamicLinksUrl } from './parseDynamicLinksUrl';

export interface Link {
  /** For screens and for the system. Logs get only `redactUrl` of it. */
  url: URL;
  /** The parts of the path, without a list's page number, as "page-3". */
  segments: string[];
  query: Partial<Record<string, string>>;
}

function getSegments({ pathname }: URL): string[] {
  const segments = pathname.split('/').slice(1, pathname.endsWith('/') ? -1 : undefined);
  return pathname.includes('/page-') ? segments.slice(0, -1) : segments;
}

/**
 * The link inside a link of Facebook's app, or "" if there is none. Other links are returned unchanged.
 */
function parseFacebookUrl(address: string): string {
  const { protocol, host, hash } = new URL(address);
  const isFacebookLink = protocol === `fb${settings.FACEBOOK_APP_ID}:` && host === 'authorize';
  return isFacebookLink ? (new URLSearchParams(hash.slice(1)).get('target_url') ?? '') : address;
}

/** Throws if `address` isn't an absolute URL. */
export function parseLink(address: string): Link {
  const url = new URL(parseDynamicLinksUrl(parseFacebookUrl(address)));
  return {
    url,
    segments: getSegments(url),
    query: Object.fromEntries(url.searchParams),
  };
}
