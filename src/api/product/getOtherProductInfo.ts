/*
 * Starts three independent requests without waiting for them, so one that fails doesn't hold up
 * the others.
 */
import type { AppThunk } from '@/store/AppThunk';
import { FORCE_REFETCH } from '../forceRefetch';
import { getCompatibility } from './getCompatibility';
import { partOffersApi } from './partOffersApi';
import { productWishlistExist } from './productWishlistExist';

/** Loads what a product page shows beside the part itself: offers, fitting cars and wishlists. */
export const getOtherProductInfo =
  (productId: number, pin?: number | string): AppThunk =>
  (dispatch, getState) => {
    const { suppliersIsFetching, suppliersRequest } = getState().product;
    // Both must match: the same part with a new PIN needs new prices. A match while suppliers are
    // loading skips all three requests, not just the offers.
    const isLoading = suppliersRequest?.partId === productId && suppliersRequest.pin === pin;
    if (suppliersIsFetching && isLoading) return;
    const offers = partOffersApi.endpoints.getSuppliers;
    void dispatch(offers.initiate({ productId, pin }, FORCE_REFETCH));
    void dispatch(getCompatibility(productId));
    void dispatch(productWishlistExist(productId));
  };
