/*
 * Holds the categories and featured brands with the progress of their loading, and two flags for
 * the catalogue's screens. Each load has three fields of its own: an attempt raises the flag and
 * clears the old error, then a success replaces the list or an error is stored.
 */
import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { Category, FeaturedBrand } from '@/api/records/parts';
import type { ActionOf } from './ActionOf';
import {
  GET_BRANDS_ATTEMPT,
  GET_BRANDS_ERROR,
  GET_BRANDS_SUCCESS,
  GET_CATEGORIES_ATTEMPT,
  GET_CATEGORIES_ERROR,
  GET_CATEGORIES_SUCCESS,
  SET_SHOULD_SHOW_SELECT_CAR_MODAL,
  SET_SINGLE_RESULT_REDIRECTED,
} from './actionTypes';
import type * as catalogActions from './catalogActions';

export interface CatalogState {
  categoriesLoading: boolean;
  /**
   * An empty list may also mean that nothing has been loaded yet or that the load failed.
   */
  categories: Category[];
  categoriesError: ApiErrorBody | null;
  brandsLoading: boolean;
  brands: FeaturedBrand[];
  brandsError: ApiErrorBody | null;
  singleResultRedirected: boolean;
  /** The catalogue is to offer the choice of a car as soon as it opens. */
  shouldShowSelectCarModal: boolean;
}

/**
 * The redirect action isn't among those of `catalogActions`, so its shape is written out here.
 */
type CatalogAction =
  | ActionOf<typeof catalogActions>
  | { type: typeof SET_SINGLE_RESULT_REDIRECTED; singleResultRedirected: boolean };

export const initialState: CatalogState = {
  categoriesLoading: false,
  categories: [],
  categoriesError: null,
  brandsLoading: false,
  brands: [],
  brandsError: null,
  singleResultRedirected: false,
  shouldShowSelectCarModal: false,
};

/**
 * A flag restored as `true` would have no request left to reset it. `satisfies` makes a misspelt
 * field a type error.
 */
export const busyFields = ['categoriesLoading', 'brandsLoading'] satisfies (keyof CatalogState)[];

export function catalogReducer(state = initialState, action: CatalogAction): CatalogState {
  switch (action.type) {
    case GET_CATEGORIES_ATTEMPT:
      return { ...state, categoriesLoading: true, categoriesError: null };
    case GET_CATEGORIES_SUCCESS:
      // The error isn't touched here, since the attempt has already cleared it.
      return { ...state, categoriesLoading: false, categories: action.categories };
    case GET_CATEGORIES_ERROR:
      // Earlier categories stay, so a list and an error can be present together.
      return { ...state, categoriesLoading: false, categoriesError: action.categoriesError };
    case GET_BRANDS_ATTEMPT:
      return { ...state, brandsLoading: true, brandsError: null };
    case GET_BRANDS_SUCCESS:
      return { ...state, brandsLoading: false, brands: action.brands };
    case GET_BRANDS_ERROR:
      return { ...state, brandsLoading: false, brandsError: action.brandsError };
    case SET_SINGLE_RESULT_REDIRECTED:
      return { ...state, singleResultRedirected: action.singleResultRedirected };
    case SET_SHOULD_SHOW_SELECT_CAR_MODAL:
      return { ...state, shouldShowSelectCarModal: action.shouldShowSelectCarModal };
    default:
      // Returning the same object tells subscribers that nothing has changed.
      return state;
  }
}
