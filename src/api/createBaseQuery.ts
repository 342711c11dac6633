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

type Requirements = Pick<ExtraOptions, 'needs' | 'lists'>;

/** A list without entries may come as null, or not at all. */
function fillLists(body: unknown, { needs, lists = [] }: Requirements): unknown {
  if (needs === 'list') return body ?? [];
  if (!isRecord(body)) return body;
  return { ...body, ...Object.fromEntries(lists.map((field) => [field, body[field] ?? []])) };
}

function isComplete(body: unknown, { needs = [], lists = [] }: Requirements): boolean {
  if (needs === 'list') return Array.isArray(body);
  if (typeof body !== 'object' || !body) return false;
  const fields = new Map<string, unknown>(Object.entries(body));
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
    const result = await mpBaseQuery(request, context, extraOptions, allOptions);
    if (result.error || !(needs || lists)) return result;
    const { meta } = result;
    const data = fillLists(result.data, { needs, lists });
    return isComplete(data, { needs, lists }) ? { data, meta } : { error: INVALID_RESPONSE, meta };
  };
