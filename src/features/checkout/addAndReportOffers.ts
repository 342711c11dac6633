import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CartOffer } from '@/api/records/cart';
import type { AppThunk } from '@/store/AppThunk';
import { addProductToCart } from './addProductToCart';

/** Adds offers to the cart and reports them to analytics. `pin` is the PIN code they are priced for. */
export const addAndReportOffers =
  (offers: CartOffer[], pin?: number | string | null): AppThunk =>
  (dispatch, getState) => {
    const { profile } = getState().user;
    offers.forEach((offer) => AnalyticsService.addToCart(offer, profile, dispatch, pin));
    dispatch(addProductToCart(offers));
  };
