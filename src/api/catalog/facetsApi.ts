/*
 * Requests facets in two ways, both with the query made by `toFacetQuery`. `getAggregation`
 * converts the reply and leaves it in the query cache, for only as long as it is used.
 * `getAggregationParts` returns the reply as it came and passes it to `parseAggregationData`, with
 * actions for the start and for a failure.
 */
import { getAggregationAttempt, getAggregationError } from '@/store/partsActions';
import type { RootState } from '@/store/rootReducer';
import { abortRequests } from '../abortRequests';
import { followRequest } from '../followRequest';
import type { Aggregation, SearchParameters } from '../records/catalogue';
import { carsApi } from './carsApi';
import { parseAggregationData } from './parseAggregationData';
import { requestCatalogue } from './requestCatalogue';
import { toAggregation, type AggregationReply } from './toAggregation';
import { isSearchable, toCatalogueQuery } from './toCatalogueQuery';

interface FacetRequest {
  params: SearchParameters;
  /** Keep the facets that the reply doesn't hold. */
  merge?: boolean;
}

const FACETS = '/catalog/aggregation/list';
const FACETS_OF_SEARCH = '/catalog/aggregation/search';

/**
 * Trimmed so that spaces alone don't count as a search text, which decides between the two paths
 * in `getAggregationParts`.
 */
const toFacetQuery = (params: SearchParameters) =>
  toCatalogueQuery({ ...params, searchQuery: params.searchQuery?.trim() });

/** Facets: the filters that can still narrow the catalogue's query. */
export const facetsApi = carsApi.injectEndpoints({
  endpoints: (build) => ({
    getAggregation: build.query<Aggregation, Pick<FacetRequest, 'params'>>({
      query: ({ params }) => ({ url: FACETS, params: toFacetQuery(params) }),
      transformResponse: (reply: AggregationReply | null) => toAggregation(reply ?? {}),
      keepUnusedDataFor: 0,
    }),

    getAggregationParts: build.query<AggregationReply | null, FacetRequest>({
      async queryFn({ params }, context) {
        // Null is an answer, not a failure. `onQueryStarted` makes the same check, so such a query
        // doesn't start the loading state either.
        if (!isSearchable(params)) return { data: null };
        const query = toFacetQuery(params);
        const path = query.searchQuery ? FACETS_OF_SEARCH : FACETS;
        // The page type from the state isn't part of the arguments, so the cache key doesn't
        // reflect it.
        const pageType = params.pageType || (context.getState() as RootState).parts.pageType;
        return requestCatalogue<AggregationReply>(
          { path, params: { ...query, pageType } },
          context,
        );
      },
      onQueryStarted({ params, merge }, request) {
        if (!isSearchable(params)) return;
        request.dispatch(abortRequests('getAggregationParts'));
        followRequest(request, {
          name: 'getAggregation',
          attempt: getAggregationAttempt(),
          success: (facets) => (dispatch, getState) => {
            // An answer filtered by year may lack the other years, so those already stored are
            // passed along. They are read when the answer arrives, not when the request starts.
            const years = params['filter[year]'] ? getState().parts.aggregation?.year : undefined;
            if (facets) dispatch(parseAggregationData(facets, years, merge));
          },
          error: ({ data }) => getAggregationError(data),
        });
      },
    }),
  }),
});
