import { getAggregationAttempt, getAggregationError } from '@/store/partsActions';
import type { RootState } from '@/store/rootReducer';
import { onApiError } from '../onApiError';
import type { Aggregation, SearchParameters } from '../records/catalogue';
import { askCatalogue, toAddress } from './askCatalogue';
import { carsApi } from './carsApi';
import { createReplacer } from './createReplacer';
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

/** An older reply would take the place of the newest one in the parts state. */
const replaceOlder = createReplacer();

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

        const signal = replaceOlder(request);
        dispatch(getAggregationAttempt());
        const answer = await askCatalogue<AggregationReply>(
          { path, params: { ...query, pageType: params.pageType || getParts().pageType }, signal },
          request,
        );
        if (signal.aborted) return answer;
        if (answer.error) {
          const error = answer.error.data;
          dispatch(getAggregationError(error));
          dispatch(onApiError({ error, apiUrl: toAddress(path), name: 'getAggregation' }));
        } else {
          const years = query['filter[year]'] ? getParts().aggregation?.year : undefined;
          dispatch(parseAggregationData(answer.data, years, merge));
        }
        return answer;
      },
      keepUnusedDataFor: 0,
    }),
  }),
});
