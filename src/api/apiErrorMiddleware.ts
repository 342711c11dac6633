/*
 * Picks out rejected actions whose error body has the status 401 and reports the request's
 * signature headers, URL and error detail. The action is passed on in every case, so reducers and
 * callers still see the failure.
 */
import { isRejectedWithValue, type Middleware } from '@reduxjs/toolkit';
import { CleverTapService } from '@/analytics/CleverTapService';
import type { BaseQueryError } from './BaseQueryError';

/** Reports each RTK Query request that fails with a 401, for its signature or its token. */
export const apiErrorMiddleware: Middleware = () => (next) => (action) => {
  if (isRejectedWithValue(action)) {
    const failure = action.payload as Partial<BaseQueryError> | undefined;
    if (failure?.data?.status === 401) {
      // Other thunks can reject with the same shape but have no `baseQueryMeta`; their headers and
      // URL are reported as empty strings.
      const { baseQueryMeta } = action.meta as { baseQueryMeta?: { request?: Request } };
      const headers = baseQueryMeta?.request?.headers;
      CleverTapService.set401Error({
        'X-Client-Id': headers?.get('x-client-id') ?? '',
        'X-Date': headers?.get('x-date') ?? '',
        'X-Tar-Sign': headers?.get('x-tar-sign') ?? '',
        detail: failure.data.detail,
        apiUrl: baseQueryMeta?.request?.url ?? '',
      });
    }
  }
  return next(action);
};
