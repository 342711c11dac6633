import { followRequest } from '@/api/followRequest';
import { marketplaceApi } from '@/api/marketplaceApi';
import type { LookwellResult } from '@/api/records/lookwell';
import { toLookwellResult } from '@/api/toLookwellResult';
import { LOOKWELL_HOST } from '@/config/constants';
import { isRecord } from '@/platform/isRecord';

export interface LookwellSearch {
  term?: string;
  /** The id of a modification; -1 drops the car that the search knows. */
  vehicle?: number;
  /** The id of a car maker; -1 drops it. */
  brand?: number;
  /** "all" drops it. */
  engineFuel?: string;
  category?: number;
  /** A URL from the last response, without its scheme. It is complete: the other fields aren't sent. */
  action?: string;
}

const SCHEME = new URL(LOOKWELL_HOST).protocol;

/** The smart search, which asks questions until it knows which part the customer wants, and for which car. */
export const lookwellApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    getLookwell: build.query<LookwellResult, LookwellSearch>({
      query: ({ action, term, vehicle, brand, engineFuel, category }) => ({
        url: action ? SCHEME + action : LOOKWELL_HOST,
        params: action
          ? undefined
          : {
              term: term?.trim() || undefined,
              vehicle: vehicle || undefined,
              brand: brand || undefined,
              engineFuel: engineFuel || undefined,
              category: category || undefined,
            },
        // Every valid response has a `query`, even if the search hasn't understood anything.
        validateStatus: ({ ok }, body) => ok && isRecord(body) && 'query' in body,
      }),
      transformResponse: toLookwellResult,
      keepUnusedDataFor: 0,
      onQueryStarted: (_search, request) => followRequest(request, { name: 'getLookwell' }),
    }),
  }),
});

export const { useLazyGetLookwellQuery } = lookwellApi;
