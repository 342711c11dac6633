import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { getAggregationAttempt, getAggregationError } from '@/store/partsActions';
import type { RootState } from '@/store/rootReducer';
import { onApiError } from '../onApiError';
import type { Aggregation, SearchParameters } from '../records/catalogue';
import { askCatalogue, toAddress } from './askCatalogue';
import { carsApi } from './carsApi';
import { parseAggregationData } from './parseAggregationData';
import { toAggregation, type AggregationReply } from './toAggregation';
import { isSearchable, toCatalogueQuery } from './toCatalogueQuery';

interface FacetRequest {
  params: SearchParameters;
  /** Keep the facets that the reply doesn't hold. */
  merge?: boolean;
}

const FACETS = '/catalog/aggregation/list';
const FACETS_OF_SEARCH = '/catalog/aggregation/search';

const toFacetQuery = (params: SearchParameters) =>
  toCatalogueQuery({ ...params, searchQuery: params.searchQuery?.trim() });

/** The facet request whose reply belongs into the parts state. */
let newest: BaseQueryApi | undefined;

/** An older reply would replace the newest one. Given up, its request isn't joined by a later one. */
function replaceOlder(request: BaseQueryApi) {
  newest?.abort();
  newest = request;
}

/** What the catalogue's query can still be narrowed by. */
export const facetsApi = carsApi.injectEndpoints({
  endpoints: (build) => ({
    getAggregation: build.query<Aggregation, Pick<FacetRequest, 'params'>>({
      query: ({ params }) => ({ url: FACETS, params: toFacetQuery(params) }),
      transformResponse: (reply: AggregationReply) => toAggregation(reply),
      keepUnusedDataFor: 0,
    }),

    getAggregationParts: build.query<AggregationReply | null, FacetRequest>({
      async queryFn({ params, merge }, request) {
        if (!isSearchable(params)) return { data: null };
        const { dispatch } = request;
        const getParts = () => (request.getState() as RootState).parts;
        const query = toFacetQuery(params);
        const path = query.searchQuery ? FACETS_OF_SEARCH : FACETS;

        replaceOlder(request);
        dispatch(getAggregationAttempt());
        const answer = await askCatalogue<AggregationReply>(
          { path, params: { ...query, pageType: params.pageType || getParts().pageType } },
          request,
        );
        const isNewest = newest === request;
        if (answer.error) {
          const error = answer.error.data;
          if (isNewest) dispatch(getAggregationError(error));
          dispatch(onApiError({ error, apiUrl: toAddress(path), name: 'getAggregation' }));
        } else if (isNewest) {
          const years = query['filter[year]'] ? getParts().aggregation?.year : undefined;
          dispatch(parseAggregationData(answer.data, years, merge));
        }
        return answer;
      },
      keepUnusedDataFor: 0,
    }),
  }),
});
