import type { LinkRequest } from '../navigateByUrl';
import { parseDynamicLinksUrl } from './parseDynamicLinksUrl';

export interface Link {
  /** For screens and for the system. Logs get only `toLogText` of it. */
  url: URL;
  /** The app was opened with this link. */
  initial: boolean;
  /** The parts of the path, without the number of a list's page. */
  segments: string[];
  query: Partial<Record<string, string>>;
}

function getSegments({ pathname }: URL): string[] {
  const segments = pathname.split('/').slice(1, pathname.endsWith('/') ? -1 : undefined);
  return pathname.includes('/page-') ? segments.slice(0, -1) : segments;
}

/** Throws when the request holds no absolute address. */
export function parseLink({ url: address, initial = false }: LinkRequest): Link {
  const url = new URL(parseDynamicLinksUrl(address));
  return {
    url,
    initial,
    segments: getSegments(url),
    query: Object.fromEntries(url.searchParams),
  };
}
