/*
 * Turns kit offers into cart lines once and uses the same lines for analytics and for the cart.
 */
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { ServiceKitOffer } from '@/api/records/parts';
import { addProductToCart } from '@/features/checkout/addProductToCart';
import type { AppThunk } from '@/store/AppThunk';
import { serviceKitOfferToCartOffer } from '@/store/serviceKitOfferToCartOffer';

/** Adds parts of a kit to the cart and reports each of them. */
export const addOffersToCart =
  (offers: ServiceKitOffer[], pin?: number | string): AppThunk =>
  (dispatch, getState) => {
    const { profile } = getState().user;
    const lines = offers.map(serviceKitOfferToCartOffer);
    // One report for each line, but a single dispatch below for all of them. The pin goes only to
    // the report.
    lines.forEach((line) => AnalyticsService.addToCart(line, profile, dispatch, pin));
    dispatch(addProductToCart(lines));
  };
