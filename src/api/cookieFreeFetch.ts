import { reportHttp431 } from './reportHttp431';

const previousFetch = globalThis.fetch;

/** Takes the place of the platform's own function: no cookies are sent or kept. */
export async function cookieFreeFetch(
  input: RequestInfo | URL,
  init?: RequestInit,
): Promise<Response> {
  const answer = await previousFetch(input, { ...init, credentials: 'omit' });
  if (answer.status === 431) {
    const request = input instanceof Request ? input : { method: 'GET', url: String(input) };
    reportHttp431({
      client: 'fetch',
      method: init?.method ?? request.method,
      requestId: answer.headers.get('x-request-id'),
      url: request.url,
    });
  }
  return answer;
}

/** Tells a second load of the app's start that the function is in place. */
cookieFreeFetch.__tarvelCookieFree = true;
