import type { BaseQueryFn, FetchArgs, FetchBaseQueryMeta } from '@reduxjs/toolkit/query';
import { isRecord } from '@/platform/isRecord';
import { mpBaseQuery } from './mpBaseQuery';
import { UNREADABLE, type RequestFailure } from './RequestFailure';
import type { RequestOptions } from './RequestOptions';
import type { ApiVersion } from './serviceNames';

/** What an endpoint needs that its root doesn't give it. */
export interface ExtraOptions extends Partial<
  Pick<RequestOptions, 'api' | 'timeout' | 'onlyReads'>
> {
  /** The version of the service, where it isn't the first. */
  apiVersion?: ApiVersion;
  /** The fields that an answer must have, or that it must be a list. Another one is a failure. */
  needs?: 'list' | readonly string[];
}

const isWhole = (answer: unknown, needs: 'list' | readonly string[]) =>
  needs === 'list'
    ? Array.isArray(answer)
    : isRecord(answer) && needs.every((field) => (answer[field] ?? null) !== null);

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
  async (request, context, extraOptions = {}) => {
    const { apiVersion: version, needs, ...others } = extraOptions;
    const allOptions = { version, ...options, ...others };
    const answer = await mpBaseQuery(request, context, extraOptions, allOptions);
    if (answer.error || !needs || isWhole(answer.data, needs)) return answer;
    return { error: UNREADABLE, meta: answer.meta };
  };
