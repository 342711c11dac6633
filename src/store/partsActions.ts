import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { Aggregation, PageType, SearchParameters } from '@/api/records/catalogue';
import type { BrandInfo, CategoryInfo, PartListItem } from '@/api/records/parts';
import {
  CLEAR_SEARCH_PAGE,
  GET_AGGREGATION_ATTEMPT,
  GET_AGGREGATION_ERROR,
  GET_AGGREGATION_RESET,
  GET_AGGREGATION_SUCCESS,
  GET_BRAND_INFO_ATTEMPT,
  GET_BRAND_INFO_ERROR,
  GET_BRAND_INFO_SUCCESS,
  GET_CATEGORY_INFO_ATTEMPT,
  GET_CATEGORY_INFO_ERROR,
  GET_CATEGORY_INFO_SUCCESS,
  OPEN_VOS_PARTNUMBER,
  RECEIVE_ERROR_PARTS,
  RECEIVE_ERROR_PARTS_ON_SEARCH,
  RECEIVE_PARTS,
  RECEIVE_PARTS_FETCHED,
  REQUEST_PARTS,
  RESET_PARTS_STATE,
  SET_AGGREGATION_PAGE_TYPE,
  SET_CATEGORY_REDIRECT_URL,
  SET_SEARCH_PARAMETERS,
  SET_SELECTED_AGGREGATION_TYPE,
} from './actionTypes';
import { CATALOG_PAGE_LIMIT } from './catalogConstants';

/** Only stores the query. Features use `setSearchParameters`, which requests the list as well. */
export const applySearchParameters = (
  searchParameters: SearchParameters,
  merge: boolean,
  pageType?: PageType,
) => ({ type: SET_SEARCH_PARAMETERS, searchParameters, merge, pageType });

export const requestParts = () => ({ type: REQUEST_PARTS });

export const receiveParts = (items: PartListItem[], total: number, filter_url = '') => ({
  type: RECEIVE_PARTS,
  items,
  total,
  filter_url,
});

export const receivePartsFetched = () => ({ type: RECEIVE_PARTS_FETCHED });

export const receiveErrorParts = () => ({ type: RECEIVE_ERROR_PARTS });

/** The search needs a sign-in or points: the parts already shown stay. */
export const receiveErrorPartsOnSearch = (apiStatus: ApiErrorBody['status']) => ({
  type: RECEIVE_ERROR_PARTS_ON_SEARCH,
  apiStatus,
});

/** Empties the list before its first page is requested. The query stays. */
export const clearSearchPage = (searchQuery?: string) => ({
  type: CLEAR_SEARCH_PAGE,
  searchParameters: {
    'page[offset]': 1,
    'page[limit]': CATALOG_PAGE_LIMIT,
    ...(searchQuery && { searchQuery }),
  } satisfies SearchParameters,
});

export const setAggregationPageType = (pageType: PageType) => ({
  type: SET_AGGREGATION_PAGE_TYPE,
  pageType,
});

export const setSelectedAggregationType = (selectedAggregationType: string) => ({
  type: SET_SELECTED_AGGREGATION_TYPE,
  selectedAggregationType,
});

export const getAggregationAttempt = () => ({ type: GET_AGGREGATION_ATTEMPT });

export const getAggregationSuccess = (aggregation: Aggregation) => ({
  type: GET_AGGREGATION_SUCCESS,
  aggregation,
});

export const getAggregationError = (aggregationError: ApiErrorBody) => ({
  type: GET_AGGREGATION_ERROR,
  aggregationError,
});

/** Clears the state of the request. The facets stay. */
export const getAggregationReset = () => ({ type: GET_AGGREGATION_RESET });

export const getCategoryInfoAttempt = () => ({ type: GET_CATEGORY_INFO_ATTEMPT });

export const getCategoryInfoSuccess = (categoryInfo: CategoryInfo) => ({
  type: GET_CATEGORY_INFO_SUCCESS,
  categoryInfo,
});

export const getCategoryInfoError = (categoryInfoError: ApiErrorBody) => ({
  type: GET_CATEGORY_INFO_ERROR,
  categoryInfoError,
});

export const setCategoryRedirectUrl = (categoryRedirectUrl: string | null) => ({
  type: SET_CATEGORY_REDIRECT_URL,
  categoryRedirectUrl,
});

export const getBrandInfoAttempt = () => ({ type: GET_BRAND_INFO_ATTEMPT });

export const getBrandInfoSuccess = (brandInfo: BrandInfo) => ({
  type: GET_BRAND_INFO_SUCCESS,
  brandInfo,
});

export const getBrandInfoError = (brandInfoError: ApiErrorBody) => ({
  type: GET_BRAND_INFO_ERROR,
  brandInfoError,
});

export const resetPartsState = () => ({ type: RESET_PARTS_STATE });

/** Opens nothing: sets a flag that no screen reads yet. */
export const openVosPartNumber = (openPartNumber: boolean) => ({
  type: OPEN_VOS_PARTNUMBER,
  openPartNumber,
});
