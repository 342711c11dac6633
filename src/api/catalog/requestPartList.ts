import type { BaseQueryApi } from '@reduxjs/toolkit/query';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { DEFAULT_SORTED_BY } from '@/config/constants';
import { deviceInfo } from '@/platform/deviceInfo';
import { isSearchResultCurrent } from '@/store/isSearchResultCurrent';
import { clearSearchPage, receiveParts, requestParts } from '@/store/partsActions';
import type { PartsState } from '@/store/partsReducer';
import type { RootState } from '@/store/rootReducer';
import { navigationRef } from '../navigationService';
import type { PartListReply } from '../records/parts';
import { handlePartListError } from './handlePartListError';
import { refreshQueryInfo } from './refreshQueryInfo';
import { requestCatalogue } from './requestCatalogue';
import { isSearchable, toCatalogueQuery } from './toCatalogueQuery';

function toRequest({ searchParameters, pageType }: PartsState) {
  // `filter[compatibility]` has ids of car makers, which the backend expects in `filter[carMaker]`.
  const { type, 'filter[compatibility]': makers, ...parameters } = searchParameters;
  const params = {
    sort: DEFAULT_SORTED_BY.id,
    ...toCatalogueQuery(parameters),
    ...(makers?.length && { 'filter[carMaker]': makers }),
  };
  if (parameters.searchQuery) {
    const headers = { 'X-Visitor-Id': deviceInfo.uniqueId };
    return { path: '/pim/part/search', params, headers };
  }
  return { path: '/catalog/part/list', params: { ...params, ...(pageType && { pageType }) } };
}

const isCatalogueInFront = () =>
  navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === 'Catalog';

/**
 * Returns a function that tells later whether the customer still waits for the parts, in the search
 * sheet or the catalogue.
 */
function createAwaitedCheck(getState: () => RootState): () => boolean {
  const { visible, result } = getState().smartSearch;
  return () =>
    visible
      ? isSearchResultCurrent(getState(), result)
      : !getState().smartSearch.visible && isCatalogueInFront();
}

/**
 * Loads the stored query's page of parts, and the details of its car and category; without `fetchList`
 * only the details.
 */
export async function requestPartList(
  fetchList: boolean,
  context: Pick<BaseQueryApi, 'dispatch' | 'getState' | 'signal'>,
) {
  const { dispatch, signal } = context;
  const getState = () => context.getState() as RootState;
  const getParts = () => getState().parts;
  const parts = getParts();
  const { searchParameters } = parts;
  if (parts.isFetching || !isSearchable(searchParameters)) return { data: null };

  const page = searchParameters['page[offset]'];
  CrashlyticsService.log(`request_page_${page}`);
  dispatch(refreshQueryInfo(searchParameters));
  if (!fetchList) return { data: null };

  if (!page || page === 1) dispatch(clearSearchPage(searchParameters.searchQuery));
  dispatch(requestParts());
  const isAwaited = createAwaitedCheck(getState);
  const isPage = ({ list }: Partial<PartListReply>) => Boolean(list);
  const result = await requestCatalogue<PartListReply>(toRequest(parts), context, isPage);
  if (signal.aborted) return result;

  // Each stored query is a new object. If it is another one now, this response has the wrong parts.
  const isCurrent = () => getParts().searchParameters === searchParameters;
  if (result.error) {
    const isSearch = Boolean(searchParameters.searchQuery);
    dispatch(
      handlePartListError({ failure: result.error, isSearch, isCurrent, isAwaited: isAwaited() }),
    );
    return result;
  }
  const { items, list, optional_data } = result.data;
  // Store the parts in the next tick, so that the caller can open the catalogue first.
  setTimeout(() => {
    if (isCurrent()) dispatch(receiveParts(items ?? [], list.size, optional_data?.filter_url));
  });
  return result;
}
