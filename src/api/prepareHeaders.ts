/*
 * Makes the callback that sets the headers of each request. The version, form-data flag and extra
 * headers are fixed on creation, while the state, URL and endpoint are read per request and passed
 * to `requestHeaders`.
 */
import type { FetchArgs, FetchBaseQueryArgs } from '@reduxjs/toolkit/query';
import type { RootState } from '@/store/rootReducer';
import { requestHeaders } from './requestHeaders';
import type { RequestOptions } from './RequestOptions';

type HeaderBuilder = NonNullable<FetchBaseQueryArgs['prepareHeaders']>;

const urlOf = (request: string | FetchArgs) =>
  typeof request === 'string' ? request : request.url;

/** Creates `fetchBaseQuery`'s `prepareHeaders`. It runs just before sending, with the newest token. */
export function prepareHeaders(
  version?: RequestOptions['version'],
  bodyFormData?: boolean,
  extraHeaders?: Record<string, string>,
): HeaderBuilder {
  return (headers, { arg, endpoint, getState }) => {
    const state = getState() as RootState;
    const options = { version, bodyFormData, headers: extraHeaders };
    const values = requestHeaders(state, { url: urlOf(arg), endpoint }, options);
    // `set` replaces a header of the same name instead of adding a second value.
    Object.entries(values).forEach(([name, value]) => headers.set(name, value));
    return headers;
  };
}
