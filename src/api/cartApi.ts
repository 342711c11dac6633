import { isRecord } from '@/platform/isRecord';
import type { AppThunk } from '@/store/AppThunk';
import {
  receiveCartProducts,
  receiveErrorCartProducts,
  requestCartProducts,
} from '@/store/cartActions';
import type { CartState } from '@/store/cartReducer';
import { isCartOverCheckout } from '@/store/isCartOverCheckout';
import type { RootState } from '@/store/rootReducer';
import type { AppDispatch } from '@/store/store';
import { INVALID_RESPONSE, toErrorBody, type BaseQueryError } from './BaseQueryError';
import { reconcileReferences } from './cart/reconcileReferences';
import { referencesApi, sendReferences } from './cart/referencesApi';
import { waitForCartSync } from './cart/synchroniseCart';
import { followRequest } from './followRequest';
import { marketplaceApi } from './marketplaceApi';
import { getNavigationState } from './navigationService';
import { onApiError } from './onApiError';
import type { ServerCart } from './records/cart';
import type { DeliveryInfo } from './records/checkout';

/** The order in which the account joins its own lines with those of the device. */
export const SYNC_CART_MODE = {
  NO_SORT: 'no-sort',
  NEW_FIRST: 'new-first',
  OLD_FIRST: 'old-first',
} as const;

interface CartArgs {
  /**
   * The address to price the cart for; null for the customer's default shipping address. If absent, the
   * PIN of the last pricing is used: the customer may have chosen another address for this order.
   */
  deliveryInfo?: DeliveryInfo | null;
  /** An option of `reconcileReferences`. */
  updateReference?: boolean;
  /** Don't tell the customer how the cart has changed. */
  skipChangesCheck?: boolean;
  /** Not sent: it only changes the cache key. */
  forceUpdate?: boolean;
}

/** An empty cart may have no list. */
type PricedCart = Omit<ServerCart, 'offers'> & { offers?: ServerCart['offers'] | null };

/** Reject any other body: storing it would empty the cart. */
const isPricedCart = (body: unknown): body is PricedCart =>
  isRecord(body) &&
  ('offers' in body || 'minimumOrderAmount' in body) &&
  Array.isArray(body.offers ?? []);

function toCartBody({ cart, user }: RootState, deliveryInfo: CartArgs['deliveryInfo']) {
  const before = deliveryInfo === undefined ? cart.cart?.pin?.pin : undefined;
  const pin = deliveryInfo?.shipping?.pin || before || user.profile?.addresses?.shipping?.pin;
  const lines = cart.offers.filter(({ quantity }) => quantity !== 0);
  return {
    offer: Object.fromEntries(lines.map(({ id, quantity }) => [id, quantity])),
    ...(pin && { pin: String(pin) }),
  };
}

/** Lets other cart requests end first: a late response could have the prices for an older address. */
const waitForOtherCartQueries =
  (ownKey?: string): AppThunk<Promise<unknown>> =>
  (dispatch) => {
    const running = dispatch(marketplaceApi.util.getRunningQueriesThunk());
    const isOther = (key: string) => key.startsWith('getCart(') && key !== ownKey;
    return Promise.all(running.filter(({ queryCacheKey }) => isOther(queryCacheKey)));
  };

/** Whether the cart was changed or synced during the request: storing the response would undo that. */
const hasChanged = (before: CartState, now: CartState) =>
  before.revision !== now.revision || before.syncedRevision !== now.syncedRevision;

const receivePrices =
  (priced: PricedCart, { updateReference, skipChangesCheck }: CartArgs): AppThunk<ServerCart> =>
  (dispatch, getState) => {
    const { cart, user } = getState();
    // The request has the ids as object keys, so the shop may return them as strings.
    const lines = (priced.offers ?? []).map((line) => ({ ...line, id: Number(line.id) }));
    // Drop removed lines: the account's cart may still have them.
    const keptLines = lines.filter(({ id }) => !(id in cart.removed));
    const { offers, changes } = reconcileReferences(keptLines, cart.offers, {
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
    /** Never fails: an error is returned as `data`, and the cart state records it. */
    getCart: build.query<ServerCart | BaseQueryError, CartArgs | void>({
      async queryFn(cartArgs, context, _extraOptions, baseQuery) {
        const { getState, signal, queryCacheKey } = context;
        const dispatch: AppDispatch = context.dispatch;
        const args = cartArgs ?? {};
        const getCart = () => (getState() as RootState).cart;
        let sentCart: CartState;
        let result: Awaited<ReturnType<typeof baseQuery>>;
        await dispatch(waitForOtherCartQueries(queryCacheKey));
        do {
          await dispatch(waitForCartSync(baseQuery));
          sentCart = getCart();
          const body = toCartBody(getState() as RootState, args.deliveryInfo);
          result = await baseQuery({ url: '/checkout/cart', method: 'POST', body });
        } while (!signal.aborted && !result.error && hasChanged(sentCart, getCart()));

        const { data, error, meta } = result;
        const status = meta?.response?.status;
        const failure = error ?? { status, ...INVALID_RESPONSE };
        // Aborted by a sign-out: the prices belong to that account.
        if (signal.aborted) return { data: failure };
        if (isPricedCart(data)) {
          const shopTime = Date.parse(meta?.response?.headers.get('Date') ?? '');
          // NaN if the response has no `Date` header.
          const clockDifference = (shopTime - Date.now()) / 1000 || 0;
          return { data: dispatch(receivePrices({ ...data, clockDifference }, args)) };
        }

        dispatch(receiveErrorCartProducts(failure.data.status ?? status));
        dispatch(onApiError({ error: toErrorBody(failure), name: 'getCart', private: true }));
        return { data: failure };
      },
      onQueryStarted: (_args, request) =>
        followRequest(request, { name: 'getCart', attempt: requestCartProducts(), private: true }),
    }),
  }),
});

export const { useLazyGetCartQuery, useUpdateReferenceCheckoutMutation } = cartApi;
