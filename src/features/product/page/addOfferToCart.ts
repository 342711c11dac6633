import { navigate } from '@/api/navigationService';
import type { SellerOffer } from '@/api/records/parts';
import { addAndReportOffers } from '@/features/checkout/addAndReportOffers';
import { auth } from '@/platform/auth';
import type { AppThunk } from '@/store/AppThunk';
import { buildPartOfferFromSeller } from '@/store/buildPartOfferFromSeller';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';

/** Adds an offer, priced for the PIN, to the cart. With `buyNow` it goes on to the checkout. */
export const addOfferToCart =
  (offer: SellerOffer, pin?: number | string | null, buyNow = false): AppThunk =>
  (dispatch) => {
    dispatch(addAndReportOffers([buildPartOfferFromSeller(offer)], pin));
    if (!buyNow) return;
    const { DELIVERY, AUTHORIZATION } = CHECKOUT_STEPS;
    navigate('Checkout', { step: auth.currentUser ? DELIVERY : AUTHORIZATION });
  };
