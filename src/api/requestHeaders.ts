import type { RootState } from '@/store/rootReducer';
import { authorizationHeader } from './authorizationHeader';
import { clientHeaders } from './clientHeaders';
import { PUBLIC_API } from './publicApi';
import type { RequestOptions } from './RequestOptions';
import { API_VERSION } from './serviceNames';

interface SentRequest {
  url: string;
  /** The endpoint's name. Those in `PUBLIC_API` are called without the customer's token. */
  endpoint: string;
}

/**
 * Builds a request's headers from the current state: call it just before sending, for the newest token.
 */
export function requestHeaders(
  state: RootState,
  { url, endpoint }: SentRequest,
  { version = API_VERSION.V1, bodyFormData, headers }: Omit<RequestOptions, 'api'>,
): Record<string, string> {
  return {
    Accept: 'application/json',
    'Accept-Version': version,
    'Content-Type': bodyFormData ? 'multipart/form-data' : 'application/json',
    'X-Api': 'CustomerAPI',
    ...clientHeaders(state.core),
    ...(!PUBLIC_API.includes(endpoint) && authorizationHeader(state.user, url)),
    ...headers,
  };
}
