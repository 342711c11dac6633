/*
 * Sends changed cart references to the account in one PATCH request. After a failure the edited
 * lines in the store are marked as edited again, because reconciling had already cleared that
 * mark.
 */
import type { AppThunk } from '@/store/AppThunk';
import { updateLocalOffers } from '@/store/cartActions';
import { followRequest } from '../followRequest';
import { marketplaceApi } from '../marketplaceApi';
import type { CartOffer } from '../records/cart';
import type { ReferenceChange } from './reconcileReferences';

export const referencesApi = marketplaceApi.injectEndpoints({
  endpoints: (build) => ({
    updateReferenceCheckout: build.mutation<unknown, ReferenceChange[]>({
      query: (body) => ({ url: '/checkout/sync-reference', method: 'PATCH', body }),
      onQueryStarted: (_changes, request) =>
        followRequest(request, { name: 'updateReferenceCheckout', private: true }),
    }),
  }),
});

/**
 * The reference must match too: if the customer has changed "B" to "C" during the request, the
 * failed "B" no longer concerns that line.
 */
const wasEdited = ({ id, reference }: CartOffer, edits: CartOffer[]) =>
  edits.some((edit) => edit.id === id && edit.reference === reference);

/** Sends references to the account. If that fails, the next pricing sends the edited ones again. */
export const sendReferences =
  (changes: ReferenceChange[], edits: CartOffer[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { updateReferenceCheckout } = referencesApi.endpoints;
    // The result is returned here and, with `track: false`, not kept in the store. A failure
    // arrives as `error`, not as an exception.
    const { error } = await dispatch(updateReferenceCheckout.initiate(changes, { track: false }));
    if (!error || edits.length === 0) return;
    // Read after the request, so that cart changes made meanwhile aren't overwritten.
    const offers = getState().cart.offers.map((offer) =>
      wasEdited(offer, edits) ? { ...offer, needUpdateReference: true } : offer,
    );
    dispatch(updateLocalOffers(offers));
  };
