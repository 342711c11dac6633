import type { FetchArgs, FetchBaseQueryMeta, QueryReturnValue } from '@reduxjs/toolkit/query';
import { auth } from '@/platform/auth';
import type { AppThunk } from '@/store/AppThunk';
import { dropRemovals, receiveSyncedRevision } from '@/store/cartActions';
import type { CartState } from '@/store/cartReducer';
import { isPermanentError, NO_TOKEN, type BaseQueryError } from '../BaseQueryError';
import type { SYNC_CART_MODE } from '../cartApi';
import { createSameUserCheck } from '../createSameUserCheck';

type Result = QueryReturnValue<unknown, BaseQueryError, FetchBaseQueryMeta>;
/** The `baseQuery` argument of a `queryFn`. */
type BaseQuery = (request: FetchArgs) => Result | PromiseLike<Result>;
type Mode = (typeof SYNC_CART_MODE)[keyof typeof SYNC_CART_MODE];

export interface CartSync {
  mode?: Mode;
  /** Parts that the backend adds to the account's cart. The device's own lines aren't sent then. */
  partIds?: number[];
}

/** The last request in the queue. It settles after all earlier ones. */
let lastQueued: Promise<unknown> = Promise.resolve();

/** The queued request with the device's lines, until it is sent. Later changes join it. */
let unsent: { modes: (Mode | undefined)[]; result: Promise<Result> } | undefined;

/** One request runs at a time, so that no older lines overwrite newer ones in the account. */
function enqueue(send: () => Promise<Result>): Promise<Result> {
  const result = lastQueued.then(send, send);
  lastQueued = result;
  return result;
}

async function waitForQueue(): Promise<void> {
  const last = lastQueued;
  await last;
  if (last !== lastQueued) await waitForQueue();
}

const send =
  (body: object, baseQuery: BaseQuery): AppThunk<Promise<Result>> =>
  async (_dispatch, getState) => {
    // The customer may have signed out while this request was queued.
    if (!auth.currentUser || !getState().user.access_token) return { error: NO_TOKEN };
    return baseQuery({ url: '/checkout/sync-cart', method: 'POST', body });
  };

/** The quantity of each line; 0 takes a line out of the account's cart. */
const quantitiesOf = ({ removed, offers }: CartState): Record<number, number> => ({
  ...Object.fromEntries(Object.keys(removed).map((id) => [id, 0])),
  ...Object.fromEntries(offers.map(({ id, quantity }) => [id, quantity])),
});

/** The mode of a joint request: 'new-first' wins over 'old-first', and that over 'no-sort'. */
const joinModes = (modes: (Mode | undefined)[]) =>
  (['new-first', 'old-first', 'no-sort'] as const).find((mode) => modes.includes(mode));

const sendLines =
  (mode: Mode | undefined, baseQuery: BaseQuery): AppThunk<Promise<Result>> =>
  (dispatch, getState) => {
    if (unsent) {
      unsent.modes.push(mode);
      return unsent.result;
    }
    const modes = [mode];
    const result = enqueue(async () => {
      unsent = undefined;
      const { cart } = getState();
      const body = { mode: joinModes(modes), offers: quantitiesOf(cart) };
      const response = await dispatch(send(body, baseQuery));
      if (!response.error) dispatch(receiveSyncedRevision(cart.revision));
      else if (isPermanentError(response.error)) dispatch(dropRemovals(cart.revision));
      return response;
    });
    unsent = { modes, result };
    return result;
  };

/** The mode to sync lines whose first sync has failed: new lines go in front, others stay where they are. */
function getMode({ cart, offers }: CartState): Mode | undefined {
  const known = new Map(cart?.offers.map(({ id, quantity }) => [id, quantity]));
  const changed = offers.filter(({ id, quantity }) => quantity > 0 && quantity !== known.get(id));
  if (changed.length === 0) return undefined;
  return changed.every(({ id }) => known.has(id)) ? 'no-sort' : 'new-first';
}

/** Syncs the cart until `hasUnsynced` is false. Resolves to the error if a sync fails. */
const syncUntilDone =
  (
    hasUnsynced: (cart: CartState) => boolean,
    baseQuery: BaseQuery,
  ): AppThunk<Promise<BaseQueryError | undefined>> =>
  async (dispatch, getState) => {
    if (!auth.currentUser) return undefined;
    await waitForQueue();
    const { cart } = getState();
    if (!hasUnsynced(cart)) return undefined;
    const { error } = await dispatch(sendLines(getMode(cart), baseQuery));
    // After a permanent error the removals are dropped, so there may be nothing left to sync.
    return error && hasUnsynced(getState().cart)
      ? error
      : dispatch(syncUntilDone(hasUnsynced, baseQuery));
  };

const hasRemovals = ({ removed }: CartState) => Object.keys(removed).length > 0;

const addParts =
  (mode: Mode | undefined, partIds: number[], baseQuery: BaseQuery): AppThunk<Promise<Result>> =>
  async (dispatch, getState) => {
    const isSameUser = createSameUserCheck();
    const isInCart = (partId: number) =>
      getState().cart.offers.some(({ part, quantity }) => part.id === partId && quantity > 0);
    const alreadyInCart = partIds.filter(isInCart);
    // A removal that the account doesn't know yet would take the part out again.
    const failure = await dispatch(syncUntilDone(hasRemovals, baseQuery));
    if (failure) return { error: failure };
    return enqueue(async () => {
      if (!isSameUser()) return { error: NO_TOKEN };
      // Parts that the customer removed from the cart while the request was queued.
      const removed = alreadyInCart.filter((partId) => !isInCart(partId));
      const added = partIds.filter((partId) => !removed.includes(partId));
      return added.length > 0
        ? dispatch(send({ mode, partIds: added }, baseQuery))
        : { data: null };
    });
  };

/**
 * Sends the device's lines to the account's cart, or has the backend add parts to it. Changes that are made
 * while a request runs are sent together in the next one.
 */
export const synchroniseCart = ({ mode, partIds }: CartSync, baseQuery: BaseQuery) =>
  partIds?.length ? addParts(mode, partIds, baseQuery) : sendLines(mode, baseQuery);

/** Waits until the account has the device's cart. Changes whose sync has failed are sent again. */
export const waitForCartSync = (baseQuery: BaseQuery) =>
  syncUntilDone(
    (cart) =>
      cart.revision !== cart.syncedRevision && (cart.offers.length > 0 || hasRemovals(cart)),
    baseQuery,
  );
