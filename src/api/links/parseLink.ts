import { parseDynamicLinksUrl } from './parseDynamicLinksUrl';

export interface Link {
  /** For screens and for the system. Logs get only `toLogText` of it. */
  url: URL;
  /** The parts of the path, without the number of a list's page. */
  segments: string[];
  query: Partial<Record<string, string>>;
}

function getSegments({ pathname }: URL): string[] {
  const segments = pathname.split('/').slice(1, pathname.endsWith('/') ? -1 : undefined);
  return pathname.includes('/page-') ? segments.slice(0, -1) : segments;
}

/** Throws when it is no absolute address. */
export function parseLink(address: string): Link {
  const url = new URL(parseDynamicLinksUrl(address));
  return {
    url,
    segments: getSegments(url),
    query: Object.fromEntries(url.searchParams),
  };
}
