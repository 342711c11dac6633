/*
 * Builds a thunk that turns kit offers into cart lines, reports them to analytics with the
 * customer's profile and the optional pin, and then puts them into the cart.
 */
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { ServiceKitOffer } from '@/api/records/parts';
import { addProductToCart } from '@/features/checkout/addProductToCart';
import type { RootState } from '@/store/rootReducer';
import { serviceKitOfferToCartOffer } from '@/store/serviceKitOfferToCartOffer';
import type { AppDispatch } from '@/store/store';

/** Adds parts of a kit to the cart and reports each of them. */
export const addOffersToCart =
  (offers: ServiceKitOffer[], pin?: number | string) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const { profile } = getState().user;
    const lines = offers.map(serviceKitOfferToCartOffer);
    lines.forEach((line) => AnalyticsService.addToCart(line, profile, dispatch, pin));
    // The whole array goes into one action: three offers make three reports but a single dispatch.
    dispatch(addProductToCart(lines));
  };
