import type { BaseQueryFn, FetchArgs, FetchBaseQueryMeta } from '@reduxjs/toolkit/query';
import { isRecord } from '@/platform/isRecord';
import { INVALID_RESPONSE, type BaseQueryError } from './BaseQueryError';
import { mpBaseQuery } from './mpBaseQuery';
import type { RequestOptions } from './RequestOptions';
import type { ApiVersion } from './serviceNames';

/** The `extraOptions` of an endpoint, in addition to the options of its API. */
export interface ExtraOptions extends Partial<
  Pick<RequestOptions, 'api' | 'timeout' | 'onlyReads'>
> {
  /** The version of the service, where it isn't the first. */
  apiVersion?: ApiVersion;
  /** The fields that the response must have, or 'list' if it must be a list. If not, the request fails. */
  needs?: 'list' | readonly string[];
  /** The fields that must be lists. */
  lists?: readonly string[];
}

type Demands = Pick<ExtraOptions, 'needs' | 'lists'>;

/** A list without entries may come as null, or not at all. */
function fillLists(answer: unknown, { needs, lists = [] }: Demands): unknown {
  if (needs === 'list') return answer ?? [];
  if (!isRecord(answer)) return answer;
  return { ...answer, ...Object.fromEntries(lists.map((field) => [field, answer[field] ?? []])) };
}

function isWhole(answer: unknown, { needs = [], lists = [] }: Demands): boolean {
  if (needs === 'list') return Array.isArray(answer);
  if (typeof answer !== 'object' || !answer) return false;
  const fields = new Map<string, unknown>(Object.entries(answer));
  return (
    needs.every((field) => fields.get(field) != null) &&
    lists.every((field) => Array.isArray(fields.get(field)))
  );
}

/** The base query of an API root, which talks to one service. */
export const createBaseQuery =
  (
    options: RequestOptions,
  ): BaseQueryFn<
    string | FetchArgs,
    unknown,
    BaseQueryError,
    ExtraOptions | undefined,
    FetchBaseQueryMeta
  > =>
  async (request, context, extraOptions = {}) => {
    const { apiVersion: version, needs, lists, ...others } = extraOptions;
    const allOptions = { version, ...options, ...others };
    const answer = await mpBaseQuery(request, context, extraOptions, allOptions);
    if (answer.error || !(needs || lists)) return answer;
    const { meta } = answer;
    const data = fillLists(answer.data, { needs, lists });
    return isWhole(data, { needs, lists }) ? { data, meta } : { error: INVALID_RESPONSE, meta };
  };
