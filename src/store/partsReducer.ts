import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { Aggregation, PageType, SearchParameters } from '@/api/records/catalogue';
import type { BrandInfo, CategoryInfo, PartListItem } from '@/api/records/parts';
import type { ActionOf } from './ActionOf';
import {
  CLEAR_FILTER_DATA,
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
import { AGGREGATION_PAGE_TYPE, CATALOG_PAGE_LIMIT } from './catalogConstants';
import type * as partsActions from './partsActions';

export interface PartsState {
  /** Set when the customer opens the OEM catalogue or leaves the cart. No screen reads it. */
  openPartNumber: boolean;
  isFetching: boolean;
  /** The last list request has ended, well or not. */
  fetched: boolean;
  error: boolean;
  /** The pages loaded so far, in order. */
  items: PartListItem[];
  total: number;
  /** Where the website shows the same list. */
  filter_url: string;
  searchParameters: SearchParameters;
  aggregation: Aggregation | null;
  aggregationFetching: boolean;
  aggregationError: ApiErrorBody | null;
  /** The tab last used on the filter screen. */
  selectedAggregationType: string;
  pageType?: PageType;
  categoryInfo: CategoryInfo | null;
  categoryInfoFetching: boolean;
  categoryInfoError: ApiErrorBody | null;
  /** The page that the customer was already sent to from this category. */
  categoryRedirectUrl: string | null;
  brandInfo: BrandInfo | null;
  brandInfoFetching: boolean;
  brandInfoError: ApiErrorBody | null;
}

export type PartsAction = ActionOf<typeof partsActions> | { type: typeof CLEAR_FILTER_DATA };

export const initialState: PartsState = {
  openPartNumber: true,
  isFetching: false,
  fetched: false,
  error: false,
  items: [],
  total: 0,
  filter_url: '',
  searchParameters: {},
  aggregation: null,
  aggregationFetching: false,
  aggregationError: null,
  selectedAggregationType: '',
  pageType: AGGREGATION_PAGE_TYPE.CATEGORY,
  categoryInfo: null,
  categoryInfoFetching: false,
  categoryInfoError: null,
  categoryRedirectUrl: null,
  brandInfo: null,
  brandInfoFetching: false,
  brandInfoError: null,
};

export const busyFields = [
  'isFetching',
  'aggregationFetching',
  'categoryInfoFetching',
  'brandInfoFetching',
] satisfies (keyof PartsState)[];

const newQuery: SearchParameters = {
  'page[limit]': CATALOG_PAGE_LIMIT,
  'page[offset]': 1,
  sort: 'new',
};

export function partsReducer(state = initialState, action: PartsAction): PartsState {
  switch (action.type) {
    case OPEN_VOS_PARTNUMBER:
      return { ...state, openPartNumber: action.openPartNumber };

    case SET_SEARCH_PARAMETERS: {
      const { searchParameters, merge, pageType } = action;
      // A query with a page offset continues the current list. Any other starts a new one.
      const keepsList = searchParameters['page[offset]'] !== undefined;
      return {
        ...state,
        ...(!keepsList && { items: [], total: 0, filter_url: '' }),
        searchParameters: { ...(merge ? state.searchParameters : newQuery), ...searchParameters },
        pageType: getPageType(searchParameters, state.pageType, pageType),
        isFetching: false,
        fetched: false,
      };
    }
    case SET_AGGREGATION_PAGE_TYPE:
      return { ...state, pageType: action.pageType };

    case REQUEST_PARTS:
      return { ...state, isFetching: true, fetched: false, error: false };
    case RECEIVE_PARTS: {
      const items = addPage(state, action.items);
      return {
        ...state,
        items,
        // An empty page is the last one, however many parts were announced.
        total: action.items.length > 0 ? action.total : items.length,
        filter_url: action.filter_url,
        isFetching: false,
        fetched: true,
        error: false,
      };
    }
    case RECEIVE_PARTS_FETCHED:
      return { ...state, fetched: true };
    case RECEIVE_ERROR_PARTS:
    case RECEIVE_ERROR_PARTS_ON_SEARCH:
      return { ...state, isFetching: false, fetched: true, error: true };
    case CLEAR_SEARCH_PAGE:
      return { ...state, items: [], total: 0, fetched: false, error: false };
    case CLEAR_FILTER_DATA:
      return { ...state, items: [], total: 0, isFetching: false, fetched: false, error: false };

    case GET_AGGREGATION_ATTEMPT:
      return { ...state, aggregationFetching: true, aggregationError: null };
    case GET_AGGREGATION_SUCCESS: {
      const { aggregation } = action;
      return { ...state, aggregation, aggregationFetching: false, aggregationError: null };
    }
    case GET_AGGREGATION_RESET:
      return { ...state, aggregationFetching: false, aggregationError: null };
    case GET_AGGREGATION_ERROR:
      return { ...state, aggregationFetching: false, aggregationError: action.aggregationError };
    case SET_SELECTED_AGGREGATION_TYPE:
      return { ...state, selectedAggregationType: action.selectedAggregationType };

    case GET_CATEGORY_INFO_ATTEMPT:
      return {
        ...state,
        categoryInfo: null,
        categoryInfoFetching: true,
        categoryInfoError: null,
        categoryRedirectUrl: null,
      };
    case GET_CATEGORY_INFO_SUCCESS: {
      const { categoryInfo } = action;
      return { ...state, categoryInfo, categoryInfoFetching: false, categoryInfoError: null };
    }
    case GET_CATEGORY_INFO_ERROR:
      return { ...state, categoryInfoFetching: false, categoryInfoError: action.categoryInfoError };
    case SET_CATEGORY_REDIRECT_URL:
      return { ...state, categoryRedirectUrl: action.categoryRedirectUrl };

    case GET_BRAND_INFO_ATTEMPT:
      return { ...state, brandInfo: null, brandInfoFetching: true, brandInfoError: null };
    case GET_BRAND_INFO_SUCCESS: {
      const { brandInfo } = action;
      return { ...state, brandInfo, brandInfoFetching: false, brandInfoError: null };
    }
    case GET_BRAND_INFO_ERROR:
      return { ...state, brandInfoFetching: false, brandInfoError: action.brandInfoError };

    case RESET_PARTS_STATE:
      return { ...initialState };
    default:
      return state;
  }
}

/**
 * An empty first page leaves the list alone: it was emptied when the page was requested. If the shop has
 * added parts meanwhile, a later page repeats some of the previous one: list each part only once.
 */
function addPage({ items, searchParameters }: PartsState, page: PartListItem[]) {
  const offset = searchParameters['page[offset]'] ?? 1;
  if (offset > 1) {
    const listedIds = new Set(items.map(({ id }) => id));
    return [...items, ...page.filter(({ id }) => !listedIds.has(id))];
  }
  return page.length > 0 ? page : items;
}

/** A brand's page stays one through every refinement, until the state is reset. */
function getPageType(
  searchParameters: SearchParameters,
  current?: PageType,
  requested?: PageType,
): PageType | undefined {
  // The app sets these filters to "true". Any number in them means that the page has no type.
  const bargainFilters = [
    searchParameters['filter[damaged]'],
    searchParameters['filter[bestOffer]'],
  ];
  if (bargainFilters.some((value) => typeof value === 'number')) return undefined;

  const isOneBrand =
    Object.keys(searchParameters).length === 1 && searchParameters['filter[brand]']?.length === 1;
  const { BRAND, CATEGORY } = AGGREGATION_PAGE_TYPE;
  return isOneBrand || current === BRAND || requested === BRAND ? BRAND : CATEGORY;
}
