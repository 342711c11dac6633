import type { AppThunk } from '@/store/AppThunk';
import {
  receiveCartProducts,
  receiveErrorCartProducts,
  requestCartProducts,
} from '@/store/cartActions';
import { haveCartLinesChanged } from '@/store/haveCartLinesChanged';
import { isCartOverCheckout } from '@/store/isCartOverCheckout';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';
import { reconcileReferences } from './cart/reconcileReferences';
import { referencesApi, sendReferences } from './cart/referencesApi';
import { followRequest } from './followRequest';
import { marketplaceApi } from './marketplaceApi';
import { getNavigationState } from './navigationService';
import { onApiError } from './onApiError';
import type { CartOffer, ServerCart } from './records/cart';
import type { DeliveryInfo } from './records/checkout';
import { UNREADABLE, type RequestFailure } from './RequestFailure';

/** The order in which the account joins its own lines with those of the device. */
export const SYNC_CART_MODE = {
  NO_SORT: 'no-sort',
  NEW_FIRST: 'new-first',
  OLD_FIRST: 'old-first',
} as const;

interface CartQuestion {
  /** Where the cart is to go. Without it the customer's default shipping address counts. */
  deliveryInfo?: DeliveryInfo | null;
  /** Settle every reference in which the account differs, not only those edited here. */
  updateReference?: boolean;
  /** The customer isn't to be told how the cart has changed. */
  skipChangesCheck?: boolean;
  /** Only makes the question another one. */
  forceUpdate?: boolean;
}

const isServerCart = (body: unknown): body is ServerCart =>
  typeof body === 'object' && body !== null && 'offers' in body && Array.isArray(body.offers);

function toCartBody({ cart, user }: RootState, deliveryInfo: CartQuestion['deliveryInfo']) {
  const pin = deliveryInfo?.shipping?.pin || user.profile?.addresses?.shipping?.pin;
  const lines = cart.offers.filter(({ quantity }) => quantity !== 0);
  return {
    offer: Object.fromEntries(lines.map(({ id, quantity }) => [id, quantity])),
    ...(pin && { pin: String(pin) }),
  };
}

/** Until the account has heard of a removed line, it would put the line back into the cart. */
const untilSynchronised = (): AppThunk<Promise<void>> => async (dispatch) => {
  const running = dispatch(marketplaceApi.util.getRunningMutationsThunk());
  await Promise.all(running.filter(({ arg }) => arg.endpointName === 'syncCart'));
};

const receivePrices =
  (priced: ServerCart, { updateReference, skipChangesCheck }: CartQuestion): AppThunk<ServerCart> =>
  (dispatch, getState) => {
    const { cart, user } = getState();
    const { offers, changes } = reconcileReferences(priced.offers, cart.offers, {
      isSignedIn: Boolean(user.access_token),
      updateReference,
    });
    if (changes.length > 0) {
      const edits = cart.offers.filter(({ needUpdateReference }) => needUpdateReference);
      void dispatch(sendReferences(changes, edits));
    }
    const isOverCheckout = isCartOverCheckout(getNavigationState());
    const reconciled = { ...priced, offers };
    dispatch(receiveCartProducts(reconciled, Boolean(skipChangesCheck) || isOverCheckout));
    return reconciled;
  };

/** The cart: its lines stand on the device, the backend prices them. */
export const cartApi = referencesApi.injectEndpoints({
  endpoints: (build) => ({
    /** Never fails: the state of the cart tells how it went. */
    getCart: build.query<ServerCart | RequestFailure, CartQuestion | void>({
      async queryFn(asked, context, _extraOptions, ask) {
        const { getState, signal } = context;
        const dispatch: AppDispatch = context.dispatch;
        const question = asked ?? {};
        const getLines = () => (getState() as RootState).cart.offers;
        let lines: CartOffer[];
        let answer: Awaited<ReturnType<typeof ask>>;
        // An answer that is older than the customer's last change would undo that change.
        do {
          await dispatch(untilSynchronised());
          lines = getLines();
          const body = toCartBody(getState() as RootState, question.deliveryInfo);
          answer = await ask({ url: '/checkout/cart', method: 'POST', body });
        } while (!signal.aborted && !answer.error && haveCartLinesChanged(lines, getLines()));

        const { data, error, meta } = answer;
        const status = meta?.response?.status;
        const failure = error ?? { status, ...UNREADABLE };
        // The customer has signed out meanwhile: the prices were hers.
        if (signal.aborted) return { data: failure };
        if (isServerCart(data)) return { data: dispatch(receivePrices(data, question)) };

        dispatch(receiveErrorCartProducts(failure.data.status ?? status));
        dispatch(onApiError({ error: failure.data, name: 'getCart', private: true }));
        return { data: failure };
      },
      onQueryStarted: (_question, request) =>
        followRequest(request, { name: 'getCart', attempt: requestCartProducts(), private: true }),
    }),
  }),
});

export const { useLazyGetCartQuery, useUpdateReferenceCheckoutMutation } = cartApi;
