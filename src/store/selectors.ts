/*
 * Reads slices and single fields out of the store's state for the rest of the app. Plain selectors
 * return a reference that is already in the state, so they need no cache. Those that gather
 * several fields into a new object are memoised with `createSelector`.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { CartState } from './cartReducer';
import type { CatalogState } from './catalogReducer';
import type { CheckoutState } from './checkoutReducer';
import type { PartsState } from './partsReducer';
import type { SmartSearchState } from './smartSearchReducer';
import type { UserState } from './userReducer';

/**
 * Each selector asks only for the slice it reads, so the full state fits, and so does a test's `{
 * parts }`.
 */
interface WithCatalog {
  catalog: CatalogState;
}
/**
 * A whole slice is a new reference after any change inside it, so a component that needs one field
 * renders less often with a narrower selector.
 */
export const selectCatalogState = (state: WithCatalog) => state.catalog;
export const selectShouldShowSelectCarModal = (state: WithCatalog) =>
  state.catalog.shouldShowSelectCarModal;

interface WithParts {
  parts: PartsState;
}
export const selectPartsState = (state: WithParts) => state.parts;
export const selectSearchParameters = (state: WithParts) => state.parts.searchParameters;
/**
 * Without the cache each call would return a new object, and `useSelector` would render the
 * component again after every action.
 */
export const selectCategoryInfo = createSelector(
  (state: WithParts) => state.parts.categoryRedirectUrl,
  (state: WithParts) => state.parts.categoryInfo,
  (state: WithParts) => state.parts.categoryInfoError,
  (state: WithParts) => state.parts.categoryInfoFetching,
  (categoryRedirectUrl, categoryInfo, categoryInfoError, categoryInfoFetching) => ({
    categoryRedirectUrl,
    categoryInfo,
    categoryInfoError,
    categoryInfoFetching,
  }),
);

interface WithUser {
  user: UserState;
}
export const selectUserState = (state: WithUser) => state.user;
export const selectUserProfile = (state: WithUser) => state.user.profile;
/** Set while a customer is signed in. */
export const selectAccessToken = (state: WithUser) => state.user.access_token;
/**
 * Stays `true` when one token replaces another, so components that only ask whether somebody is
 * signed in don't render again.
 */
export const selectHasAccessToken = (state: WithUser) => Boolean(state.user.access_token);
export const selectPromoteBiometricsPopup = (state: WithUser) => state.user.promoteBiometricsPopup;
/**
 * A new profile leaves this object as it was; a change of the list, the loading flag or the error
 * replaces it.
 */
export const selectUserGarage = createSelector(
  (state: WithUser) => state.user.garageCars,
  (state: WithUser) => state.user.garageCarsLoading,
  (state: WithUser) => state.user.garageCarsError,
  (garageCars, garageCarsLoading, garageCarsError) => ({
    garageCars,
    garageCarsLoading,
    garageCarsError,
  }),
);

interface WithCart {
  cart: CartState;
}
export const selectCartState = (state: WithCart) => state.cart;
export const selectCartTotal = (state: WithCart) => state.cart.total;
export const selectCartIsFetching = (state: WithCart) => state.cart.isFetching;

interface WithCheckout {
  checkout: CheckoutState;
}
export const selectCheckoutState = (state: WithCheckout) => state.checkout;
export const selectCheckoutCreatedOrder = (state: WithCheckout) => state.checkout.createdOrder;

export const selectSmartSearchState = (state: { smartSearch: SmartSearchState }) =>
  state.smartSearch;
