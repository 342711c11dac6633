import { errorMonitor } from '@/platform/errorMonitor';

interface Http431Report {
  /** Names the client that sent the request. */
  client: string;
  method?: string;
  requestId?: unknown;
  url?: string;
}

/** The host and path of a URL. Its query must not be reported. */
export function getSafeUrlParts(url = ''): { host: string; path: string } {
  try {
    const { host, pathname } = new URL(url);
    return { host: host || 'unknown', path: pathname || '/' };
  } catch {
    return { host: 'unknown', path: 'unknown' };
  }
}

/** Reports a request that a server refused because its headers, cookies above all, were too long. */
export function reportHttp431({ client, method = 'GET', requestId, url }: Http431Report): void {
  const { host, path } = getSafeUrlParts(url);
  const sentMethod = method.toUpperCase();
  errorMonitor.captureMessage('HTTP 431 Request Header Fields Too Large', {
    level: 'error',
    fingerprint: ['http-431', host, path],
    tags: {
      'http.status_code': '431',
      'http.client': client,
      'http.host': host,
      'http.path': path,
      'http.method': sentMethod,
    },
    contexts: {
      http_431: {
        cookiePolicy: 'omit',
        host,
        method: sentMethod,
        path,
        requestId: typeof requestId === 'string' ? requestId : undefined,
      },
    },
  });
}
