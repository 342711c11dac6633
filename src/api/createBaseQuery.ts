import type { BaseQueryFn, FetchArgs, FetchBaseQueryMeta } from '@reduxjs/toolkit/query';
import { mpBaseQuery } from './mpBaseQuery';
import type { RequestFailure } from './RequestFailure';
import type { RequestOptions } from './RequestOptions';
import type { ApiVersion } from './serviceNames';

/** What an endpoint needs that its root doesn't give it. */
export interface ExtraOptions extends Partial<Pick<RequestOptions, 'api' | 'timeout'>> {
  /** The version of the service, where it isn't the first. */
  apiVersion?: ApiVersion;
}

/** The base query of an API root, which talks to one service. */
export const createBaseQuery =
  (
    options: RequestOptions,
  ): BaseQueryFn<
    string | FetchArgs,
    unknown,
    RequestFailure,
    ExtraOptions | undefined,
    FetchBaseQueryMeta
  > =>
  (request, context, extraOptions = {}) => {
    const { apiVersion: version, ...others } = extraOptions;
    return mpBaseQuery(request, context, extraOptions, { version, ...options, ...others });
  };
