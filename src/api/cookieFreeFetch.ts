import { reportHttp431 } from './reportHttp431';

const previousFetch = globalThis.fetch;

/** Replaces the global `fetch`: no cookies are sent or stored. */
export async function cookieFreeFetch(
  input: RequestInfo | URL,
  init?: RequestInit,
): Promise<Response> {
  const response = await previousFetch(input, { ...init, credentials: 'omit' });
  if (response.status === 431) {
    const request = input instanceof Request ? input : { method: 'GET', url: String(input) };
    reportHttp431({
      client: 'fetch',
      method: init?.method ?? request.method,
      requestId: response.headers.get('x-request-id'),
      url: request.url,
    });
  }
  return response;
}

/** Marks the patched `fetch`, so that `networkPatches` doesn't patch it twice. */
cookieFreeFetch.__tarvelCookieFree = true;
