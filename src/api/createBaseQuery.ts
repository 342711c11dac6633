import type { BaseQueryFn, FetchArgs, FetchBaseQueryMeta } from '@reduxjs/toolkit/query';
import { mpBaseQuery } from './mpBaseQuery';
import type { RequestFailure } from './RequestFailure';
import type { RequestOptions } from './RequestOptions';
import type { ApiVersion } from './serviceNames';

interface ExtraOptions {
  /** The version of the service that an endpoint needs, where it isn't the first. */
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
  (request, context, extraOptions) =>
    mpBaseQuery(request, context, extraOptions, { version: extraOptions?.apiVersion, ...options });
