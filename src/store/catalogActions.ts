/*
 * Builds the actions that report how the loading of categories and brands goes, and one that sets
 * a flag for the car choice. Each load starts with an attempt and ends with either a success or an
 * error, which `catalogReducer` turns into flags, lists and errors.
 */
import type { ApiErrorBody } from '@/api/records/ApiErrorBody';
import type { Category, FeaturedBrand } from '@/api/records/parts';
import {
  GET_BRANDS_ATTEMPT,
  GET_BRANDS_ERROR,
  GET_BRANDS_SUCCESS,
  GET_CATEGORIES_ATTEMPT,
  GET_CATEGORIES_ERROR,
  GET_CATEGORIES_SUCCESS,
  SET_SHOULD_SHOW_SELECT_CAR_MODAL,
} from './actionTypes';

export const getCategoriesAttempt = () => ({ type: GET_CATEGORIES_ATTEMPT });
export const getCategoriesSuccess = (categories: Category[]) => ({
  type: GET_CATEGORIES_SUCCESS,
  categories,
});
/**
 * The reducer keeps the categories it already has when this arrives.
 */
export const getCategoriesError = (categoriesError: ApiErrorBody) => ({
  type: GET_CATEGORIES_ERROR,
  categoriesError,
});

/**
 * Brands have their own flag and error, so both loads can run at once.
 */
export const getBrandsAttempt = () => ({ type: GET_BRANDS_ATTEMPT });
export const getBrandsSuccess = (brands: FeaturedBrand[]) => ({ type: GET_BRANDS_SUCCESS, brands });
export const getBrandsError = (brandsError: ApiErrorBody) => ({
  type: GET_BRANDS_ERROR,
  brandsError,
});

/** Whether the catalogue offers to choose a car as soon as it opens. */
export const setShouldShowSelectCarModal = (shouldShowSelectCarModal: boolean) => ({
  type: SET_SHOULD_SHOW_SELECT_CAR_MODAL,
  shouldShowSelectCarModal,
});
