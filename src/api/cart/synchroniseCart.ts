import type { FetchArgs, FetchBaseQueryMeta, QueryReturnValue } from '@reduxjs/toolkit/query';
import { auth } from '@/platform/auth';
import type { AppThunk } from '@/store/AppThunk';
import { dropRemovals, receiveSyncedRevision } from '@/store/cartActions';
import type { CartState } from '@/store/cartReducer';
import { isPermanentError, NO_TOKEN, type BaseQueryError } from '../BaseQueryError';
import type { SYNC_CART_MODE } from '../cartApi';
import { createSameUserCheck } from '../createSameUserCheck';

type Answer = QueryReturnValue<unknown, BaseQueryError, FetchBaseQueryMeta>;
/** The `baseQuery` argument of a `queryFn`. */
type Ask = (request: FetchArgs) => Answer | PromiseLike<Answer>;
type Mode = (typeof SYNC_CART_MODE)[keyof typeof SYNC_CART_MODE];

export interface CartSync {
  mode?: Mode;
  /** Parts for the account to add. The device's own lines aren't sent then. */
  partIds?: number[];
}

/** The last request in the queue. It settles after all earlier ones. */
let newest: Promise<unknown> = Promise.resolve();

/** The queued request for the device's lines, until it is sent. Later changes join it. */
let waiting: { modes: (Mode | undefined)[]; answer: Promise<Answer> } | undefined;

/** One request runs at a time, so that no older lines overwrite newer ones in the account. */
function enqueue(send: () => Promise<Answer>): Promise<Answer> {
  const answer = newest.then(send, send);
  newest = answer;
  return answer;
}

async function waitForQueue(): Promise<void> {
  const last = newest;
  await last;
  if (last !== newest) await waitForQueue();
}

const send =
  (body: object, ask: Ask): AppThunk<Promise<Answer>> =>
  async (_dispatch, getState) => {
    // The customer may have signed out while this request was queued.
    if (!auth.currentUser || !getState().user.access_token) return { error: NO_TOKEN };
    return ask({ url: '/checkout/sync-cart', method: 'POST', body });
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
  (mode: Mode | undefined, ask: Ask): AppThunk<Promise<Answer>> =>
  (dispatch, getState) => {
    if (waiting) {
      waiting.modes.push(mode);
      return waiting.answer;
    }
    const modes = [mode];
    const answer = enqueue(async () => {
      waiting = undefined;
      const { cart } = getState();
      const body = { mode: joinModes(modes), offers: quantitiesOf(cart) };
      const result = await dispatch(send(body, ask));
      if (!result.error) dispatch(receiveSyncedRevision(cart.revision));
      else if (isPermanentError(result.error)) dispatch(dropRemovals(cart.revision));
      return result;
    });
    waiting = { modes, answer };
    return answer;
  };

/** For lines that have failed to reach the account: new ones go in front, others stay where they are. */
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
    ask: Ask,
  ): AppThunk<Promise<BaseQueryError | undefined>> =>
  async (dispatch, getState) => {
    if (!auth.currentUser) return undefined;
    await waitForQueue();
    const { cart } = getState();
    if (!hasUnsynced(cart)) return undefined;
    const { error } = await dispatch(sendLines(getMode(cart), ask));
    // After a permanent error the removals are dropped, so there may be nothing left to sync.
    return error && hasUnsynced(getState().cart)
      ? error
      : dispatch(syncUntilDone(hasUnsynced, ask));
  };

const hasRemovals = ({ removed }: CartState) => Object.keys(removed).length > 0;

const addParts =
  (mode: Mode | undefined, partIds: number[], ask: Ask): AppThunk<Promise<Answer>> =>
  async (dispatch, getState) => {
    const isSameUser = createSameUserCheck();
    const isInCart = (partId: number) =>
      getState().cart.offers.some(({ part, quantity }) => part.id === partId && quantity > 0);
    const held = partIds.filter(isInCart);
    // A removal that the account doesn't know yet would take the part out again.
    const failure = await dispatch(syncUntilDone(hasRemovals, ask));
    if (failure) return { error: failure };
    return enqueue(async () => {
      if (!isSameUser()) return { error: NO_TOKEN };
      // Parts that the customer removed from the cart while the request was queued.
      const removed = held.filter((partId) => !isInCart(partId));
      const added = partIds.filter((partId) => !removed.includes(partId));
      return added.length > 0 ? dispatch(send({ mode, partIds: added }, ask)) : { data: null };
    });
  };

/**
 * Tells the account of the device's lines, or has it add parts. Changes that are made while an
 * earlier request runs go together in the next one.
 */
export const synchroniseCart = ({ mode, partIds }: CartSync, ask: Ask) =>
  partIds?.length ? addParts(mode, partIds, ask) : sendLines(mode, ask);

/** Waits until the account knows the customer's cart. What didn't reach it is sent again. */
export const waitForCartSync = (ask: Ask) =>
  syncUntilDone(
    (cart) =>
      cart.revision !== cart.syncedRevision && (cart.offers.length > 0 || hasRemovals(cart)),
    ask,
  );
